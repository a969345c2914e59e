import { loadFiles } from './files';
import { onPhone } from './phone';
import { writeOnPhoto } from './photoDrawing';
import type { PickerResponse } from './pictures';

/** Where the picker has the camera put its photos; it takes them from there when it gets the answer. */
const CAMERA_FOLDER = 'ImagePicker';

/**
 * The photo that was taken after the camera had ended the app at some time: nobody was there to take the
 * answer, which the system does not repeat. Nothing where the user has taken none.
 */
export async function findLostPhoto(since: number): Promise<PickerResponse | undefined> {
  if (!onPhone) return undefined;
  const { Directory, File, Paths } = await loadFiles();
  const folder = new Directory(Paths.cache, CAMERA_FOLDER);
  if (!folder.exists) return undefined;
  const photo = folder
    .list()
    .find(({ size, lastModified }) => size && Number(lastModified) >= since);
  if (!photo) return undefined;
  const copy = new File(await writeOnPhoto(photo.uri, NOTHING));
  photo.delete();
  return { uri: copy.uri, fileName: copy.name, fileSize: copy.size ?? 0, type: 'image/jpeg' };
}

/** It lies there as the camera has made it, larger than most forms take: nothing is written on a small copy. */
const NOTHING = { text: '.', size: 0.01, color: '#00000000', quality: 60 };

import { loadFiles } from './files';
import { onPhone } from './phone';
import { writeOnPhoto } from './photoDrawing';
import type { PickerResponse } from './pictures';

/** The folder in which the picker has the camera put its photos. */
const CAMERA_FOLDER = 'ImagePicker';

/**
 * The camera can make the system end the app, and the picker's answer with the new photo is then lost.
 * This finds a photo that was taken since the given time.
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
  const copy = new File(await writeOnPhoto(photo.uri, INVISIBLE_TEXT));
  photo.delete();
  return { uri: copy.uri, fileName: copy.name, fileSize: copy.size ?? 0, type: 'image/jpeg' };
}

/**
 * An invisible text. Writing it makes a copy that is small enough to be sent, which the camera's own
 * file mostly isn't.
 */
const INVISIBLE_TEXT = { text: '.', size: 0.01, color: '#00000000', quality: 60 };

import { loadFiles } from './files';
import { onPhone } from './phone';
import type { PickerResponse } from './pictures';

/** Where the picker has the camera put its photos; it takes them from there when it gets the answer. */
const CAMERA_FOLDER = 'ImagePicker';

/**
 * The photo that was taken after the camera had ended the app at some time: nobody was there to take the
 * answer, which the system does not repeat. Nothing where the user has taken none.
 */
export async function findLostPhoto(since: number): Promise<PickerResponse | undefined> {
  if (!onPhone) return undefined;
  const { Directory, Paths } = await loadFiles();
  const folder = new Directory(Paths.cache, CAMERA_FOLDER);
  if (!folder.exists) return undefined;
  const photo = folder
    .list()
    .find(({ size, lastModified }) => size && Number(lastModified) >= since);
  if (!photo?.size) return undefined;
  return { uri: photo.uri, fileName: photo.name, fileSize: photo.size, type: 'image/jpeg' };
}

import { onPhone } from './phone';
import type { PickerResponse } from './pictures';

/** What the file library has on a phone; its types for browsers are empty. */
type FileOnPhone = { uri: string; name: string; size: number; lastModified: number | null };
type Library = {
  Paths: { cache: object };
  Directory: new (parent: object, name: string) => { exists: boolean; list(): FileOnPhone[] };
};

/** Where the picker has the camera put its photos; it takes them from there when it gets the answer. */
const CAMERA_FOLDER = 'ImagePicker';

/**
 * The photo that was taken after the camera had ended the app at some time: nobody was there to take the
 * answer, which the system does not repeat. Nothing where the user has taken none.
 */
export async function findLostPhoto(since: number): Promise<PickerResponse | undefined> {
  if (!onPhone) return undefined;
  const { Directory, Paths } = (await import('expo-file-system')) as unknown as Library;
  const folder = new Directory(Paths.cache, CAMERA_FOLDER);
  if (!folder.exists) return undefined;
  const isLost = ({ size, lastModified }: FileOnPhone) => size > 0 && (lastModified ?? 0) >= since;
  const photo = folder.list().find(isLost);
  return (
    photo && { uri: photo.uri, fileName: photo.name, fileSize: photo.size, type: 'image/jpeg' }
  );
}

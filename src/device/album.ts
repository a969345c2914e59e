/*
 * Saves through the media library on a phone and through a download link in a browser, where a
 * chosen answer can make it fail first.
 */
import { onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';

/** Puts a picture file into the phone's photo album; a browser downloads it. */
export async function saveToAlbum(uri: string): Promise<void> {
  if (onPhone) {
    const { requestPermissionsAsync, Asset } = await import('expo-media-library');
    // `true` asks for permission to add pictures only, not to read the album.
    if (!(await requestPermissionsAsync(true)).granted) throw new Error('Permission denied');
    await Asset.create(uri);
    return;
  }
  if (standInsAllowed && answerOf('savePicture') === 'fail') throw new Error('The album is full');
  // Without a DOM it resolves with nothing saved.
  if (typeof document === 'undefined') return;
  const link = document.createElement('a');
  link.href = uri;
  link.download = 'picture';
  link.click();
}

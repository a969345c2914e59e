/*
 * Checks that text typed during an upload survives the upload's end. The mocked upload stays open
 * until the test calls `arrive`, and `Owner` keeps the value as a form would and prints it as
 * JSON.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { imagePicker } from '@/device/pictures';
import { pressButton, type } from '../../../tests/support/steps';
import { type TextAndImages, TextImageEditor } from './TextImageEditor';

/**
 * Set when an upload begins, so it can be called only after a picture was chosen.
 */
let arrive: (urls: string[]) => void;
jest.mock('./uploadImage', () => ({
  uploadPictures: () =>
    new Promise((resolve) => {
      arrive = resolve;
    }),
}));

function Owner() {
  const [value, setValue] = useState<TextAndImages>();
  return (
    <>
      <TextImageEditor value={value} onChange={setValue} placeholder="说说" />
      <Text>{JSON.stringify(value)}</Text>
    </>
  );
}

test('a picture that arrives late leaves what was written meanwhile', async () => {
  render(
    <OverlayHost>
      <Owner />
    </OverlayHost>,
  );
  type('说说', '很');
  jest
    .spyOn(imagePicker, 'showImagePicker')
    .mockImplementation((_, answer) => answer({ uri: 'a.jpg', fileName: 'a.jpg', fileSize: 1 }));
  pressButton('添加图片');
  // Typed between the start and the end of the upload: a change built on the value from the start
  // would bring back the shorter text.
  type('说说', '很好');
  await act(async () => arrive(['/a']));
  expect(screen.getByText('{"text":"很好","images":["/a"]}')).toBeTruthy();
});

/** What the stand-in of the camera sees: a shop front, and the time it was taken. */
export async function takeStandInPicture(): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = 900;
  canvas.height = 1200;
  const context = canvas.getContext('2d');
  if (!context) return '';
  const fill = (colour: string, ...area: [number, number, number, number]) => {
    context.fillStyle = colour;
    context.fillRect(...area);
  };
  // Later areas cover earlier ones, so the wall comes before its sign, window and door.
  fill('#cfe6f5', 0, 0, 900, 700);
  fill('#b9b4ab', 0, 1000, 900, 200);
  fill('#f3e9d8', 90, 300, 720, 700);
  fill('#e2443c', 90, 300, 720, 130);
  fill('#7fa8bd', 140, 500, 300, 320);
  fill('#6b4f3a', 530, 500, 200, 500);
  // With centred text, x = 450 is the middle of the 900 wide canvas.
  context.textAlign = 'center';
  context.fillStyle = '#fff';
  context.font = 'bold 72px sans-serif';
  context.fillText('便利店', 450, 392);
  context.fillStyle = '#333';
  context.font = '36px sans-serif';
  context.fillText(new Date().toLocaleString('zh-CN'), 450, 1120);
  // toBlob gives null if no image can be made; the address is then empty, as without a context.
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  return blob ? URL.createObjectURL(blob) : '';
}

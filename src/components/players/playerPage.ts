/** A value inside a page's script: whatever it holds, it stays a value. */
export const inScript = (value: unknown) =>
  JSON.stringify(value ?? '').replace(
    /[<>&\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * All four parts go into the page exactly as given, so values within `script` must have passed
 * through `inScript`. The script stands after `body`, so the elements it looks up exist once it
 * runs.
 */
export const page = (title: string, head: string, body: string, script: string) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<title>${title}</title>
<style>
html, body, #demoCanvas, #pagCanvas { width: 100%; height: 100%; margin: 0; padding: 0; overflow: hidden; background: transparent; touch-action: none; }
::-webkit-scrollbar { display: none; }
</style>
${head}
</head>
<body>${body}<script>${script}</script></body>
</html>`;

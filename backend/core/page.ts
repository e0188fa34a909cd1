/** A small web page, for what the app shows of other sites. */
export const page = (title: string, body: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { font: 16px system-ui; margin: 20px; color: #334d5e }
  h1 { font-size: 20px }
  li { margin: 10px 0 }
  input, button { font: inherit; min-height: 44px; padding: 0 14px; border-radius: 8px; border: 1px solid #a9b6bf }
  button { border: 0; background: #334d5e; color: #fff }
  #talk p { background: #eef1f3; border-radius: 12px; padding: 10px 14px; width: fit-content }
</style>
${body}</html>`;

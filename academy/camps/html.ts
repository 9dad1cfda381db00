// What the pages about a class are made of. Its editor gives every part its own look, as editors do.

export const heading = (text: string) =>
  `<h3 style="margin:0 0 8px;font-size:17px;color:#8a4a14;border-left:4px solid #ffca2d;padding-left:10px">${text}</h3>`;
export const paragraph = (text: string) =>
  `<p style="margin:0 0 18px;font-size:15px;line-height:1.8;color:#333">${text}</p>`;
export const part = (...content: string[]) => `<section style="padding:20px 16px 4px">${content.join('')}</section>`;

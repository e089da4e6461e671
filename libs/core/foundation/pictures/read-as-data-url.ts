/**
 * Turns the events of a `FileReader` into a promise of the content as a data address, rejected if
 * reading fails.
 */
export const readAsDataUrl = (content: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error ?? new Error('The picture could not be read'));
    reader.readAsDataURL(content);
  });

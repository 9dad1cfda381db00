/**
 * Sends a form and hands on the text of the answer as it arrives, in pieces that are cut anywhere but
 * inside a character. There is no time limit. Yields the answer's status once all of it is there; what
 * comes with a failure is no answer. A connection that breaks, at any time, rejects.
 */
export async function streamText(url: string, form: FormData, onText: (text: string) => void): Promise<number> {
  // The form's type is left to the client: only it knows the boundary.
  const headers = {
    Accept: 'text/event-stream',
    // Packed text comes in lumps: a phone unpacks it only when there is enough of it.
    'Accept-Encoding': 'identity',
  };
  const response = await fetch(url, { method: 'POST', headers, body: form });
  if (!response.ok || !response.body) return response.status;
  const reader = response.body.getReader();
  const decoder = new TextDecoder();
  for (;;) {
    const { done, value } = await reader.read();
    const text = decoder.decode(value, { stream: !done });
    if (text) onText(text);
    if (done) return response.status;
  }
}

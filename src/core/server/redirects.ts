import type { HttpAnswer, HttpClient, HttpRequest } from '../platform/platform';

const LIMIT = 5;
const REDIRECTIONS = [301, 302, 303, 307, 308];

/**
 * Sends a request and follows its redirects by hand, on the same server only, so that the session's token never
 * reaches another one. A redirect that is not followed is the answer.
 */
export async function sendAndFollow(client: HttpClient, request: HttpRequest): Promise<HttpAnswer> {
  let answer = await client.send(request);
  let current = request;
  for (let followed = 0; followed < LIMIT; followed += 1) {
    const url = nextAddress(current, answer);
    if (!url) break;
    current = { ...current, method: 'GET', url, body: undefined };
    answer = await client.send(current);
  }
  return answer;
}

function nextAddress(request: HttpRequest, answer: HttpAnswer): string | null {
  const location = answer.headers.location;
  const asksForRead = request.method === 'GET' || (request.method === 'POST' && answer.status === 303);
  if (!location || !asksForRead || !REDIRECTIONS.includes(answer.status)) return null;
  if (!URL.canParse(location, request.url)) return null;
  const next = new URL(location, request.url);
  return next.origin === new URL(request.url).origin ? next.href : null;
}

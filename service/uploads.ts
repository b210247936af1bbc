/*
 * Takes multipart uploads, keeps their files in memory and serves them again by id. storeUpload
 * does the shared work: it checks the access token, draws an id, parses the body and puts the file
 * into state.files. Both upload routes call it and then answer in their own form; the download
 * route reads the same map. A failed check throws an HttpError before the file is stored.
 */
import type { IncomingMessage } from 'node:http';
import { extname } from 'node:path';
import { makeContext } from './context.ts';
import { HttpError, originOf, sendJson, type Exchange, type Routes } from './http.ts';
import type { ServiceState } from './state.ts';
import type { Tokens } from './tokens.ts';

/** Parses the single file of a multipart form. */
async function fileOf(request: IncomingMessage, body: Buffer): Promise<File> {
  // The header carries the boundary between the parts, without which the body can't be split.
  const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
  const form: unknown = await new Response(new Uint8Array(body), { headers }).formData().catch(() => {
    throw new HttpError(400, 'The body is not a multipart form');
  });
  // Text fields are skipped, and of several files the first one wins.
  const file = [...(form as Iterable<[name: string, value: unknown]>)]
    .map(([, value]) => value)
    .find((value) => value instanceof File);
  if (!file) throw new HttpError(400, 'The form holds no file');
  return file;
}

/** Stores the file of a signed-in user's upload. */
export async function storeUpload(state: ServiceState, tokens: Tokens, { request, body }: Exchange) {
  const context = makeContext(state, tokens, request.headers);
  if (!context) throw new HttpError(401, 'The access token is not valid');
  // Drawn before the first await, so two uploads at once can't get the same id. A form that then
  // fails leaves a gap in the numbers, which writeEntry shares through lastId.
  const id = String((state.lastId += 1));
  const file = await fileOf(request, body);
  state.files.set(id, file);
  return { id, file, context };
}

/** Files for the business line, as multipart forms. */
export function uploadRoutes(state: ServiceState, tokens: Tokens): Routes {
  const store = (exchange: Exchange) => storeUpload(state, tokens, exchange);

  return {
    'POST /obl/accounts/default/porting-assets': async (exchange) => {
      await store(exchange);
      sendJson(exchange.response, 200, {
        data: { phoneNumber: exchange.url.searchParams.get('phone_number') },
      });
    },

    'POST /obl/system/upload-files': async (exchange) => {
      const { id, file } = await store(exchange);
      // extname keeps the dot, which slice removes: photo.png gives png, and a name without an
      // extension gives an empty text.
      const stored = {
        contentType: file.type,
        extension: extname(file.name).slice(1),
        filename: file.name,
        filesize: file.size,
      };
      sendJson(exchange.response, 200, {
        data: { mediaSid: id, mediaUrl: `${originOf(exchange.request)}/obl/files/${id}`, ...stored },
      });
    },

    // Players and images request a stored file by its URL alone, without a token.
    'GET /obl/files/': async ({ response, url }) => {
      const file = state.files.get(url.pathname.slice('/obl/files/'.length));
      if (!file) throw new HttpError(404, 'Not found');
      // nosniff holds the browser to the stated type, and sandbox stops scripts in an uploaded
      // page that is opened directly.
      response.writeHead(200, {
        'Content-Type': file.type || 'application/octet-stream',
        'Content-Length': file.size,
        'X-Content-Type-Options': 'nosniff',
        'Content-Security-Policy': 'sandbox',
      });
      response.end(Buffer.from(await file.arrayBuffer()));
    },
  };
}

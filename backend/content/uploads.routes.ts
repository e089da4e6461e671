/*
 * Takes files from signed-in callers and serves them again. A posted file is kept in
 * `backend.state.uploads` under a new name, and that name is the whole answer. The same name later
 * fetches the file for its owner, while the profile route serves the upload that an account's
 * `picture` names.
 */
import { randomUUID } from 'node:crypto';
import { callerOf } from '../caller.ts';
import { notFound, route } from '../route.ts';

export interface Upload {
  /** Name of the upload, by which the app refers to it in the gateway's operations. */
  name: string;
  owner: string;
  type: string;
  content: Buffer;
}

const refuse = (status: number, error: string) => Response.json({ error }, { status });
const serve = ({ content, type }: Upload) => new Response(new Uint8Array(content), { headers: { 'content-type': type } });

export const uploadRoutes = [
  route('POST', '/upload', async ({ request, backend }) => {
    const { account } = callerOf(request, backend);
    if (!account) return refuse(401, 'Sign in first');
    const form = await request.formData();
    const file = form.get('file');
    if (!(file instanceof File) || !form.get('config')) return refuse(400, 'A file and its config are needed');
    // Keeps only what follows the last dot: `pass.final.pdf` ends in `.pdf`. A name without a dot
    // is appended whole.
    const name = `${randomUUID()}.${file.name.split('.').at(-1)}`;
    const upload = { name, owner: account.id, type: file.type, content: Buffer.from(await file.arrayBuffer()) };
    backend.state.uploads.push(upload);
    return Response.json(name);
  }),

  route('GET', '/upload/:name', ({ request, backend, params }) => {
    const { account } = callerOf(request, backend);
    // A visitor's id is undefined and equals no owner. Somebody else's upload gets the same answer
    // as a missing one.
    const upload = backend.state.uploads.find(({ name, owner }) => name === params['name'] && owner === account?.id);
    return upload ? serve(upload) : notFound();
  }),

  route('GET', '/profiles/:user/profile', ({ backend, params }) => {
    const picture = backend.state.accounts.find(({ id }) => id === params['user'])?.picture;
    const upload = backend.state.uploads.find(({ name }) => name === picture);
    return upload ? serve(upload) : notFound();
  }),
];

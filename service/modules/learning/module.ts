import type { Exchange } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';

/** The sample clip stands in for both tutorial videos. */
const sendClip = ({ response }: Exchange) =>
  void response.writeHead(302, { Location: '/media/cake.mp4' }).end();

export const learningModule: ServiceModule = {
  operations: {},
  routes: () => ({ 'GET /obl-getting-started.mp4': sendClip, 'GET /contacts-organizing.mp4': sendClip }),
};

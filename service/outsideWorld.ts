import { escapeHtml } from '../src/utils/escapeHtml.ts';
import { contextFor } from './context.ts';
import type { Control, SeenRequest } from './control.ts';
import { HttpError, sendHtml, type Routes } from './http.ts';
import { modules } from './modules/index.ts';
import type { OutsideEvent } from './serviceModule.ts';
import type { ServiceState } from './state.ts';

const PATH = '/outside';
const SHOWN_REQUESTS = 30;

/** Plays an event for an account, as its first user. Fields without a value take their sample. */
export type Play = (label: string, values?: Record<string, string>, appId?: string) => string | void;

const faultEvents = (control: Control): Record<string, OutsideEvent> => ({
  'The service refuses operations': {
    fields: { containing: 'updateOrCreateTask', status: '400' },
    run: ({ containing, status }) => control.fail({ contains: containing, errorStatus: Number(status) }),
  },
  'The next message is refused': {
    fields: { status: '429' },
    // A malformed request fails as a whole; the other refusals come as errors of the operation.
    run: ({ status }) =>
      control.fail({
        contains: 'sendSmsMessage',
        times: 1,
        [status === '400' ? 'status' : 'errorStatus']: Number(status),
      }),
  },
  'The service is slow': {
    fields: { seconds: '5' },
    run: ({ seconds }) => control.fail({ delayMs: Number(seconds) * 1000 }),
  },
  'The service is unreachable': { run: () => control.fail({ drop: true }) },
  'The service works again': { run: () => control.clear() },
});

/** The operations of a GraphQL request with their variables. Other bodies may hold passwords and are not shown. */
function summarize({ method, path, body }: SeenRequest): string {
  const line = `${method} ${path.split('?')[0]}`;
  if (!path.startsWith('/graphql')) return line;
  try {
    const operations: { query: string; variables?: object }[] = [JSON.parse(body)].flat();
    return operations
      .map(({ query, variables = {} }) => `${/{\s*(\w+)/.exec(query)?.[1]} ${JSON.stringify(variables)}`)
      .join('\n');
  } catch {
    return line;
  }
}

function renderForm(label: string, { fields = {} }: OutsideEvent): string {
  const inputs = Object.entries(fields).map(
    ([name, value]) => `<label>${name} <input name="${name}" value="${escapeHtml(value)}"></label>`,
  );
  return `<form method="post"><button name="event" value="${label}">${label}</button> ${inputs.join(' ')}</form>`;
}

/** The page on which a person plays the outside world and sees what the service received. */
export function createOutsideWorld(state: ServiceState, control: Control): { play: Play; routes: Routes } {
  const events: Record<string, OutsideEvent> = Object.assign(
    {},
    ...modules.map(({ outside }) => outside),
    faultEvents(control),
  );
  const [firstAccount] = state.accounts.keys();
  let outcome = '';

  const play: Play = (label, values, appId = firstAccount) => {
    const user = state.users.find(({ accounts }) => accounts.includes(appId));
    if (!Object.hasOwn(events, label) || !user) throw new HttpError(404, 'There is no such event or account');
    return events[label].run({ ...events[label].fields, ...values }, contextFor(state, user, appId));
  };

  const renderPage = (appId: string) => {
    const accounts = [...state.accounts].map(([id, { account }]) =>
      id === appId ? `<b>${account.name}</b>` : `<a href="?account=${id}">${account.name}</a>`,
    );
    const received = control.requests
      .filter(({ path }) => !path.startsWith('/1/batch'))
      .slice(-SHOWN_REQUESTS);
    return `<!doctype html><meta charset="utf-8"><title>Outside world</title>
<style>body { font: 15px system-ui; margin: 2em } form { margin: 0.5em 0 } pre { white-space: pre-wrap }</style>
<h1>Outside world</h1><p>${accounts.join(' · ')}</p><p role="status"><mark>${escapeHtml(outcome)}</mark></p>
${Object.entries(events)
  .map(([label, event]) => renderForm(label, event))
  .join('\n')}
<h2>Received, newest first</h2><pre>${escapeHtml(received.reverse().map(summarize).join('\n'))}</pre>`;
  };

  const accountOf = (url: URL) => url.searchParams.get('account') ?? firstAccount;
  return {
    play,
    routes: {
      [`GET ${PATH}`]: ({ response, url }) => {
        sendHtml(response, 200, renderPage(accountOf(url)));
        outcome = '';
      },
      [`POST ${PATH}`]: ({ response, url, body }) => {
        const { event, ...values } = Object.fromEntries(new URLSearchParams(body.toString('utf8')));
        outcome = play(event, values, accountOf(url)) || `Done: ${event}`;
        response.writeHead(303, { Location: PATH + url.search }).end();
      },
    },
  };
}

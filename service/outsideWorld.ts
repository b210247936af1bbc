import { escapeHtml } from '../src/utils/escapeHtml.ts';
import { contextFor } from './context.ts';
import type { Control, SeenRequest } from './control.ts';
import { HttpError, sendHtml, sendJson, type Routes } from './http.ts';
import { accountsModule } from './modules/accounts/module.ts';
import { appointmentsModule } from './modules/appointments/module.ts';
import { businessLineModule } from './modules/businessLine/module.ts';
import { callingModule } from './modules/calling/module.ts';
import { callSettingsModule } from './modules/callSettings/module.ts';
import { contactsModule } from './modules/contacts/module.ts';
import { conversationsModule } from './modules/conversations/module.ts';
import { emailsModule } from './modules/emails/module.ts';
import { modules } from './modules/index.ts';
import { moneyModule } from './modules/money/module.ts';
import { snapModule } from './modules/snap/module.ts';
import { tasksModule } from './modules/tasks/module.ts';
import type { OutsideEvent, ServiceModule } from './serviceModule.ts';
import type { ServiceState } from './state.ts';

const PATH = '/outside';
const RECEIVED_PATH = `${PATH}/received`;
const SHOWN_REQUESTS = 30;
const REFRESH_MS = 2000;

/** The modules whose events stand together on the page; the remaining ones come last. */
const GROUPS: [heading: string, members: ServiceModule[]][] = [
  ['Texts, calls and e-mails', [conversationsModule, callingModule, emailsModule]],
  ['Customers and work', [contactsModule, appointmentsModule, tasksModule, moneyModule, snapModule]],
  ['Line and account', [businessLineModule, callSettingsModule, accountsModule]],
];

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

type Events = Record<string, OutsideEvent>;

const eventsOf = (members: ServiceModule[]): Events =>
  Object.assign({}, ...members.map(({ outside }) => outside));

const renderGroup = ([heading, events]: [string, Events]): string =>
  `<h2>${heading}</h2>\n${Object.entries(events)
    .map(([label, event]) => renderForm(label, event))
    .join('\n')}`;

const STYLE = `body { font: 15px system-ui; margin: 2em } form { margin: 0.5em 0 } h2 { font-size: 1.1em; margin: 1.5em 0 0.5em }
pre { white-space: pre-wrap }`;

/** Keeps the list of requests up to date, and loads the page again when the app opens another account. */
const SCRIPT = `setInterval(async () => {
  const response = await fetch('${RECEIVED_PATH}' + location.search);
  const { accountId, text } = await response.json();
  if (accountId !== document.body.dataset.account) location.reload();
  document.querySelector('pre').textContent = text;
}, ${REFRESH_MS});`;

/** The page on which a person plays the outside world and sees what the service received. */
export function createOutsideWorld(state: ServiceState, control: Control): { play: Play; routes: Routes } {
  const grouped = GROUPS.flatMap(([, members]) => members);
  const groups: [string, Events][] = [
    ...GROUPS.map(([heading, members]): [string, Events] => [heading, eventsOf(members)]),
    ['More', eventsOf(modules.filter((module) => !grouped.includes(module)))],
    ['Faults of the service', faultEvents(control)],
  ];
  const events: Events = Object.assign({}, ...groups.map(([, members]) => members));
  const [firstAccount] = state.accounts.keys();
  let openAccount = firstAccount;
  let outcome = '';

  const play: Play = (label, values, appId = firstAccount) => {
    const user = state.users.find(({ accounts }) => accounts.includes(appId));
    if (!Object.hasOwn(events, label) || !user) throw new HttpError(404, 'There is no such event or account');
    return events[label].run({ ...events[label].fields, ...values }, contextFor(state, user, appId));
  };

  const listReceived = (): string =>
    control.requests
      .filter(({ path }) => !path.startsWith('/1/batch'))
      .slice(-SHOWN_REQUESTS)
      .reverse()
      .map(summarize)
      .join('\n');

  const renderPage = (appId: string) => {
    const accounts = [...state.accounts].map(([id, { account }]) =>
      id === appId
        ? `<b>${account.name}</b>`
        : `<a href="${id === openAccount ? PATH : `?account=${id}`}">${account.name}</a>`,
    );
    return `<!doctype html><meta charset="utf-8"><title>Outside world</title><style>${STYLE}</style>
<body data-account="${escapeHtml(appId)}"><h1>Outside world</h1><p>${accounts.join(' · ')}</p>
<p role="status"><mark>${escapeHtml(outcome)}</mark></p>
${groups.map(renderGroup).join('\n')}
<h2>Received, newest first</h2><pre>${escapeHtml(listReceived())}</pre>
<script>${SCRIPT}</script>`;
  };

  /** The account that the address names, or the one that the app has open. */
  const accountOf = (url: URL): string => {
    const named = control.requests.findLast(({ headers }) => headers['x-vt-app-name'])?.headers;
    const appId = String(named?.['x-vt-app-name']);
    if (state.accounts.has(appId)) openAccount = appId;
    return url.searchParams.get('account') ?? openAccount;
  };
  return {
    play,
    routes: {
      [`GET ${PATH}`]: ({ response, url }) => {
        sendHtml(response, 200, renderPage(accountOf(url)));
        outcome = '';
      },
      [`GET ${RECEIVED_PATH}`]: ({ response, url }) =>
        sendJson(response, 200, { accountId: accountOf(url), text: listReceived() }),
      [`POST ${PATH}`]: ({ response, url, body }) => {
        const { event, ...values } = Object.fromEntries(new URLSearchParams(body.toString('utf8')));
        outcome = play(event, values, accountOf(url)) || `Done: ${event}`;
        response.writeHead(303, { Location: PATH + url.search }).end();
      },
    },
  };
}

import type { Schema } from '../../../src/generated/operations.generated.ts';
import { escapeHtml } from '../../../src/utils/escapeHtml.ts';
import { makeContext, type Context } from '../../context.ts';
import { HttpError, sendHtml, type Routes } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { BRAND_FONT_FACES } from '../../signInPage.ts';
import type { AccountData, ServiceState } from '../../state.ts';
import type { Tokens } from '../../tokens.ts';
import { nameOf } from '../devices/pushes.ts';

declare module '../../state.ts' {
  interface AccountData {
    campaigns: { id: number; name: string; contactIds: Set<number> }[];
  }
}

const CAMPAIGNS = ['Welcome new customers', 'Birthday greetings', 'Holiday pre-orders'];
const STAGES = ['New', 'Tasting booked', 'Quote sent'];
const DEALS_PER_STAGE = 3;

const STYLE = `${BRAND_FONT_FACES}
  body { margin: 16px; font: 16px ErySans, sans-serif; color: #242433; }
  h1 { font-size: 24px; }
  h2 { font-size: 16px; color: #5f5f6b; }
  p { display: flex; align-items: center; justify-content: space-between; padding: 12px; margin: 8px 0; border-radius: 8px; background: #f0f0f0; }
  button { padding: 6px 16px; font: inherit; color: #0040db; background: #fff; border: 1px solid #cdcdd1; border-radius: 8px; }
`;

const page = (title: string, body: string) => `<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title>
<style>${STYLE}</style>
<h1>${title}</h1>${body}
<script>addEventListener('load', () => setTimeout(() => window.ReactNativeWebView?.postMessage('loaded'), 100))</script>`;

function renderPipelines({ contacts }: AccountData): string {
  const leads = [...contacts.values()].filter(({ contactType }) => contactType === 'Lead');
  const stages = STAGES.map((stage, index) => {
    const deals = leads.slice(index * DEALS_PER_STAGE, (index + 1) * DEALS_PER_STAGE);
    return `<h2>${stage}</h2>${deals.map((lead) => `<p>${escapeHtml(nameOf(lead))}</p>`).join('')}`;
  });
  return page('Pipelines', stages.join(''));
}

function renderCampaigns({ campaigns }: AccountData, contact: Schema['Contact']): string {
  const rows = campaigns.map(({ id, name, contactIds }) => {
    const button = `<button name="campaign" value="${id}" aria-label="Add to ${name}">Add</button>`;
    return `<p>${name} ${contactIds.has(contact.id) ? '<b>Added</b>' : button}</p>`;
  });
  return page(`Campaigns for ${escapeHtml(nameOf(contact))}`, `<form method="post">${rows.join('')}</form>`);
}

/** The web app's pages take the access token and the account from their address. */
function routes(state: ServiceState, tokens: Tokens): Routes {
  const accountOf = ({ searchParams }: URL): AccountData => {
    const headers = {
      authorization: `Bearer ${searchParams.get('ticket')}`,
      'x-vt-app-name': searchParams.get('app_id'),
    };
    const context = makeContext(state, tokens, headers);
    if (!context) throw new HttpError(401, 'Please sign in');
    return context.account();
  };
  const campaignsPage: Routes[string] = ({ url, body, response }) => {
    const account = accountOf(url);
    const contact = account.contacts.get(Number(/(\d+)\/campaigns$/.exec(url.pathname)?.[1]));
    if (!contact) throw new HttpError(404, 'There is no such contact');
    const chosen = Number(new URLSearchParams(body.toString('utf8')).get('campaign'));
    account.campaigns.find(({ id }) => id === chosen)?.contactIds.add(contact.id);
    sendHtml(response, 200, renderCampaigns(account, contact));
  };
  return {
    'GET /zelo/pipelines/': ({ url, response }) => sendHtml(response, 200, renderPipelines(accountOf(url))),
    'GET /zelo/contact/': campaignsPage,
    'POST /zelo/contact/': campaignsPage,
  };
}

export const webPagesModule: ServiceModule = {
  operations: {
    campaignList: (_: unknown, { account }: Context): Schema['CampaignList'] => ({
      campaigns: account().campaigns,
      count: account().campaigns.length,
    }),
  },
  // The mobile edition has no campaigns.
  seed: ({ details }) => ({
    campaigns: (details.accountConfig?.editionName?.includes('Mobile') ? [] : CAMPAIGNS).map(
      (name, index) => ({
        id: 601 + index,
        name,
        contactIds: new Set(),
      }),
    ),
  }),
  activity: ({ id }, { account }) => {
    const joined = account().campaigns.filter(({ contactIds }) => contactIds.has(id));
    return joined.slice(-1).map(({ name }) => ({ type: 'CAMPAIGNS', body: name, completed: joined.length }));
  },
  routes,
};

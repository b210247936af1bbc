/*
 * Lets the user pick a tax for one invoice line, or links to the tax settings of the web app when
 * there is nothing to pick. The hook turns the stored taxes into choices, and the component takes
 * them as a prop, so one result can serve several lines. It holds no state of its own: the
 * selection is derived from the line, and choosing or clearing reports a partial change through
 * `onChange`, which the owner has to merge into the line.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCurrentEnvDomain } from '../../api/environments';
import { getWebAppQuery } from '../../api/webAppQuery';
import Icon from '../../components/Icon.component';
import ClearableInput from '../../components/inputs/ClearableInput.component';
import Select from '../../components/inputs/Select.component';
import type { SelectOption } from '../../components/inputs/SelectOption';
import Pressable from '../../components/Pressable.component';
import { getRecords } from '../../database/recordHelpers';
import { TAX_TABLE_NAME } from '../../database/tables/Tax';
import { useRows } from '../../database/useRows';
import { openUrl } from '../../device/openUrl';
import { FeatureFlags, isFeatureFlagEnabled, isHeritageEdition } from '../../flags/featureFlags';
import { translate } from '../../i18n/translate';
import { getState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { chooseTax, taxesOf, toTaxEntry } from '../invoiceLines';
import type { InvoiceLine, TaxEntry } from '../moneyTypes';

/** Null while loading, and for accounts that cannot choose taxes. */
export type TaxChoices = { rootTaxes: TaxEntry[]; hasAnyTax: boolean } | null;

export function useTaxChoices(): TaxChoices {
  // Taxes are offered when the feature flag is on and the edition is not the heritage one. The
  // query below runs regardless, because hooks must be called in the same order on each render.
  const isOffered = useAppSelector(
    (state) => isFeatureFlagEnabled(state, FeatureFlags.TAX_ENABLED) && !isHeritageEdition(state),
  );
  // The memo keeps one query object across renders, so `useRows` is not handed a new one each
  // time.
  const taxes = useRows(useMemo(() => getRecords({ tableName: TAX_TABLE_NAME }), []));
  if (!isOffered || !taxes) return null;
  // `hasAnyTax` also counts the taxes that are not root taxes, so it can be true while `rootTaxes`
  // is empty.
  return {
    rootTaxes: taxes.filter(({ isRootTax }) => isRootTax).map(toTaxEntry),
    hasAnyTax: taxes.length > 0,
  };
}

/** The address holds the session token, and so may a failure's message: neither is shown or logged. */
async function openTaxSettings(): Promise<void> {
  const query = await getWebAppQuery();
  // Read after the await, so the check sees the session as it is once the query has been built.
  // Without a token the browser is not opened.
  if (!getState().session.token) return logError('token, or appId is undefined.');
  await openUrl(`https://${getCurrentEnvDomain()}/settings/sales/taxes?${query}`).catch(() =>
    logError('Unable to open the tax settings'),
  );
}

const AddTaxesLink = () => (
  <Pressable
    accessibilityRole="link"
    onPress={openTaxSettings}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <View style={styles.linkIcon}>
      <Icon color={Typography.colors.link} name="help-circle" size={20} />
    </View>
    <Typography.body2 type="link">{translate('invoicing.addTaxes')}</Typography.body2>
  </Pressable>
);

interface Props {
  line: InvoiceLine;
  choices: TaxChoices;
  /** What to show when the only stored taxes are those of invoice lines. */
  prefer: 'select' | 'link';
  onChange: (change: Partial<InvoiceLine>) => void;
}

export function TaxOptions({ line, choices, prefer, onChange }: Props) {
  if (!choices) return null;
  const { rootTaxes, hasAnyTax } = choices;
  // The two modes differ when taxes are stored but none is a root tax. Then `rootTaxes` is empty
  // and `hasAnyTax` is true: 'select' goes on to show the select, with no options, while 'link'
  // shows the link. With no stored taxes both show the link.
  if (prefer === 'select' ? !hasAnyTax : rootTaxes.length === 0) return <AddTaxesLink />;

  const label = translate('invoicing.selectTax');
  const taxes = taxesOf(line);
  // A line can carry several taxes while the select shows one label: three taxes of which the
  // first is City give "City (+2)". Without taxes this is undefined, and nothing is selected.
  const selected = taxes[0] && {
    label: taxes.length > 1 ? `${taxes[0].name} (+${taxes.length - 1})` : (taxes[0].name ?? ''),
    value: taxes.map(({ taxTemplateId }) => taxTemplateId),
  };
  const choose = (option?: SelectOption) => {
    // Looks the full entry up again, since an option carries just its id. A missing option or an
    // unknown id leaves the line as it is; clearing goes through `onClear` instead.
    const tax = rootTaxes.find(({ taxTemplateId }) => taxTemplateId === option?.value);
    if (tax) onChange(chooseTax(line, tax));
  };
  const options = rootTaxes.map(({ name, rate, taxTemplateId }) => ({
    label: `${name} (${rate}%)`,
    value: taxTemplateId,
  }));
  return (
    <View>
      <ClearableInput
        isClearEnabled
        label={label}
        onClear={() => onChange(chooseTax(line, null))}
        render={() => (
          <Select disableDeselect label={label} onSelect={choose} options={options} selected={selected} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  linkIcon: { width: 30 },
  pressed: { opacity: 0.5 },
});

/*
 * Presses an answer in a rendered question container and follows it to the store, the radio
 * buttons and `createAccount`. The two cases differ in whether the question already has a stored
 * answer and in whether the answer is reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { use, type ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialAppState } from '../../state/appReducer';
import { configureStore } from '../../store/configureStore';
import { ProvisionContext } from '../ProvisionContext';
import { BusinessIndustryContainer, BusinessSellContainer } from './questionRoutes.nav';

/**
 * Shared by both cases and not reset between them, which is why the assertion looks at the last
 * call.
 */
const createAccount = jest.fn();

/**
 * Keeps the rest of the default context and replaces only `createAccount`.
 */
const SignUp = ({ children }: { children: ReactNode }) => (
  <ProvisionContext value={{ ...use(ProvisionContext), createAccount }}>
    <GestureHandlerRootView>{children}</GestureHandlerRootView>
  </ProvisionContext>
);

test.each([
  [
    'Goods and Services',
    BusinessSellContainer,
    ['business-sell:goodsandservices', 'personal-reason:privacy'],
    undefined,
  ],
  [
    'Legal',
    BusinessIndustryContainer,
    ['business-industry:legal', 'business-sell:goods', 'personal-reason:privacy'],
    { segment: 'legal', segmentType: 'business-industry' },
  ],
])(
  'the answer %s replaces only an earlier one to its question',
  async (answer, Question, segments, reported) => {
    // The sell case must replace `business-sell:goods`; the industry case must keep it and sort
    // the new entry before it.
    const profileSegments = ['business-sell:goods', 'personal-reason:privacy'];
    const { store } = configureStore({ app: { ...initialAppState, profileSegments } });
    await render(
      <SignUp>
        <Question />
      </SignUp>,
    );
    await fireEvent.press(screen.getByText(answer));
    expect(store.getState().app.profileSegments).toEqual(segments);
    // Exactly one checked button shows that the stored value matches the one derived from the
    // button's text.
    expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
    expect(createAccount).toHaveBeenLastCalledWith(reported);
  },
);

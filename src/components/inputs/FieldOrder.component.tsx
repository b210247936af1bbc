import {
  createContext,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type ComponentRef,
  type ReactNode,
  type RefObject,
} from 'react';
import type { TextInput, TextInputProps } from 'react-native';

type Field = RefObject<ComponentRef<typeof TextInput> | null>;

/** The text fields of a page, in the order in which the keyboard's Next key visits them. */
function createFieldOrder() {
  const fields = new Set<Field>();
  const listeners = new Set<() => void>();
  let round = 0;
  let finishedRound = 0;
  const notify = () => listeners.forEach((listener) => listener());
  return {
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getRound: () => round,
    /** Lets all fields register again, so that one that comes or goes later leaves them in order. */
    startRound: () => {
      round += 1;
      notify();
    },
    register: (field: Field) => {
      fields.add(field);
      return () => void fields.delete(field);
    },
    finishRound: () => {
      if (finishedRound === round) return;
      finishedRound = round;
      notify();
    },
    getNext: (field: Field): Field | undefined => {
      const ordered = [...fields];
      return ordered[ordered.indexOf(field) + 1];
    },
  };
}

const FieldOrderContext = createContext<ReturnType<typeof createFieldOrder> | null>(null);

export function FieldOrder({ children }: { children?: ReactNode }) {
  const [order] = useState(createFieldOrder);
  return <FieldOrderContext value={order}>{children}</FieldOrderContext>;
}

type KeyProps = Pick<TextInputProps, 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'>;

/**
 * The keyboard's action key of a single-line field: Next leads to the next field of the page, and the last field has
 * Done. A field with a key of its own keeps that.
 */
export function useActionKey(
  field: Field,
  { editable, multiline, onSubmitEditing, returnKeyType, submitBehavior }: TextInputProps,
): KeyProps {
  const [ownOrder] = useState(createFieldOrder);
  const order = useContext(FieldOrderContext) ?? ownOrder;
  const round = useSyncExternalStore(order.subscribe, order.getRound);
  const isLast = useSyncExternalStore(order.subscribe, () => !order.getNext(field));

  useLayoutEffect(() => {
    order.startRound();
    return order.startRound;
  }, [order, editable]);
  // React runs the layout effects of one render in the order of the elements, and the others after them.
  useLayoutEffect(() => (editable ? order.register(field) : undefined), [order, field, editable, round]);
  useEffect(() => order.finishRound(), [order, round]);

  if (multiline || returnKeyType) return { onSubmitEditing, returnKeyType, submitBehavior };
  if (isLast) return { onSubmitEditing, returnKeyType: 'done', submitBehavior };
  return {
    onSubmitEditing: (event) => {
      onSubmitEditing?.(event);
      order.getNext(field)?.current?.focus();
    },
    returnKeyType: 'next',
    submitBehavior: 'submit',
  };
}

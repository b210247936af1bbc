import { createContext, use, useEffect, useId, useState } from 'react';
import type { FieldError } from './fieldChecks';

export type EditRequirements = Record<string, { isRequired?: boolean } | undefined>;

interface EditContext {
  /** By the code of the entry, such as "EMAIL1". */
  additionalEditRequirements?: EditRequirements;
  shouldCheckRequired?: boolean;
  /** The form can't be saved while any of its inputs has an error. */
  setHasError?: (hasError: boolean, inputId: string) => void;
}

export const EditContactDetailsContext = createContext<EditContext>({});

export function useReportError(hasError: boolean): void {
  const { setHasError } = use(EditContactDetailsContext);
  const inputId = useId();
  useEffect(() => {
    if (!hasError) return;
    setHasError?.(true, inputId);
    return () => setHasError?.(false, inputId);
  }, [hasError, inputId, setHasError]);
}

interface Check {
  /** The result for the value as it is rendered. */
  error: FieldError;
  isEmpty: boolean;
  /** The first value is the stored one, which must not block saving the rest of the contact. */
  isStored?: boolean;
  isCheckedAtOnce?: boolean;
  /** Without it, typing is checked only once an error shows. */
  isCheckedWhileTyping?: boolean;
}

/**
 * The error under an input. It follows the typing one edit behind, and leaving the field brings it up to date.
 * Saving goes by the present value, since a press on Save doesn't leave the field.
 */
export function useFieldError({ error, isEmpty, isStored, isCheckedAtOnce, isCheckedWhileTyping }: Check) {
  const [shown, setShown] = useState<FieldError>(Boolean(isCheckedAtOnce) && error);
  const [isEdited, setIsEdited] = useState(false);
  useReportError(Boolean(error) && (isEdited || (!isStored && Boolean(shown))));
  return {
    shownError: (isEmpty && !error ? undefined : shown) || undefined,
    onEdit: () => {
      setIsEdited(true);
      if (shown || isCheckedWhileTyping) setShown(error);
    },
    onBlur: () => setShown(error),
  };
}

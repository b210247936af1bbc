import { useEffect, useState } from 'react';
import { keyIn, readKept } from './browserFiles';

/** A blob's address is invalid after a reload, so a stored file gets a new one. Undefined while it is read. */
export function useFileAddress(address: string): string | undefined {
  const key = keyIn(address);
  const [read, setRead] = useState<{ address: string; current: string }>();

  useEffect(() => {
    if (!key) return undefined;
    let isCancelled = false;
    let current = '';
    void readKept(key).then((content) => {
      if (isCancelled) return;
      // A missing file keeps its invalid address, so that the view reports the error.
      current = content ? URL.createObjectURL(content) : '';
      setRead({ address, current: current || address });
    });
    return () => {
      isCancelled = true;
      URL.revokeObjectURL(current);
    };
  }, [address, key]);

  if (!key) return address;
  return read?.address === address ? read.current : undefined;
}

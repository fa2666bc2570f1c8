import { useEffect, useState } from 'react';

/** Where the page finds a file that is still the user's own. */
export function useLocalAddress(file?: File) {
  const [made, setMade] = useState<{ file: File; address: string }>();
  useEffect(() => {
    if (!file) return;
    const address = URL.createObjectURL(file);
    setMade({ file, address });
    return () => URL.revokeObjectURL(address);
  }, [file]);
  return file && made?.file === file ? made.address : undefined;
}

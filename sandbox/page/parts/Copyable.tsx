import { useState } from 'react';

/** A text that a click copies. */
export function Copyable({ text }: { text: string }) {
  const [isCopied, setIsCopied] = useState(false);
  async function copy() {
    await navigator.clipboard.writeText(text);
    setIsCopied(true);
    setTimeout(setIsCopied, 1200, false);
  }
  return (
    <button className="copyable" title="Copy" data-copied={isCopied} onClick={copy}>
      {text}
    </button>
  );
}

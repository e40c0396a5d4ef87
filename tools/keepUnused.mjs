/** For knip: takes out of its findings what `knip.jsonc` keeps, and objects to what is kept without need. */
export default function keepUnused(findings) {
  const kept = new Set(
    Object.entries(JSON.parse(findings.preprocessorOptions)).flatMap(([file, names]) =>
      names.length ? names.map((name) => `${file}: ${name}`) : file,
    ),
  );
  for (const kind of ['files', 'exports', 'types']) {
    for (const [file, found] of Object.entries(findings.issues[kind])) {
      for (const [key, { symbol }] of Object.entries(found)) {
        if (!kept.delete(kind === 'files' ? file : `${file}: ${symbol}`)) continue;
        delete found[key];
        findings.counters[kind]--;
      }
    }
  }
  if (kept.size) throw new Error(`These are used or gone, and knip.jsonc need not keep them:\n${[...kept].join('\n')}`);
  return findings;
}

/** The part of the database engine that is used here, whose file the page names. */
interface Engine {
  default: () => Promise<{
    oo1: { DB: new (name: string) => { exec(sql: string): void; close(): void } };
  }>;
}

/** What a start asks of the engine first: opening with a key, settings, copies. */
const FIRST_USE = `
  pragma kdf_iter = 1;
  pragma hexkey = '${'00'.repeat(32)}';
  select count(*) from sqlite_master;
  create table kept (key text primary key, value text);
  insert into kept values ('a', 'b') on conflict(key) do update set value = excluded.value;
  select value from kept where key = 'a';
  delete from kept where key not in (select key from kept order by value desc limit 1);
`;

addEventListener('message', async ({ data: script }: MessageEvent<string>) => {
  const instantiate = WebAssembly.instantiateStreaming;
  WebAssembly.instantiateStreaming = async (source, imports) => {
    const made = await instantiate(source, imports);
    // What is compiled from here on is compiled for the page too.
    postMessage(made.module);
    return made;
  };
  Object.assign(globalThis, { sqlite3ApiConfig: { warn: () => {} } });
  const { default: initialise } = (await import(/* @vite-ignore */ script)) as Engine;
  const { oo1 } = await initialise();
  const database = new oo1.DB('/first_use.db');
  database.exec(FIRST_USE);
  database.close();
  close();
});

/**
 * The look of embeds that bring no style of their own: any rule of an embed wins over these. What is wider than the
 * screen can be scrolled sideways.
 */
export const HOUSE_STYLE = `<style>
:where(html) { overflow: hidden; }
:where(body) { margin: 0; overflow-x: auto; font: 16px/1.4 'Hanken Grotesk', system-ui, sans-serif; color: #212121; }
:where(a) { color: #21418d; }
:where(audio, table) { width: 100%; }
:where(img, iframe, video) { max-width: 100%; border: 0; }
:where(table) { border-collapse: collapse; border-top: 2px solid #212121; font-variant-numeric: tabular-nums; }
:where(th, td) { padding: 8px 0 8px 10px; border-bottom: 1px solid #dcdcdc; text-align: right; vertical-align: top; }
:where(th) { font-size: 13px; color: #696969; }
:where(.words, :first-child):where(th, td) { text-align: left; }
:where(th, td):where(:first-child) { padding-left: 0; }
::-webkit-scrollbar { height: 4px; }
::-webkit-scrollbar-thumb { background: #dcdcdc; }
</style>`;

/** Only columns of figures stand to the right. */
export const SET_TABLES = `<script>
for (const table of document.querySelectorAll('table')) {
  const isWords = (cell) => cell.tagName === 'TD' && /^[^\\d]*\\p{L}{2}/u.test(cell.textContent);
  const columns = new Set([...table.rows].flatMap(({ cells }) => [...cells].filter(isWords).map((cell) => cell.cellIndex)));
  for (const { cells } of table.rows) for (const column of columns) cells[column]?.classList.add('words');
}
</script>`;

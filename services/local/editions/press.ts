import { type Issue, idOf } from './calendar';
import { drawCover, drawFolio, drawMasthead } from './mastheads';
import { type Plan, planOf, TOP } from './plan';
import { createSheet } from './sheet';
import { drawStories } from './stories';
import { keeping, PAGE } from './type';

const keptPlan = keeping<Plan>(200);
/** A whole page is about half a megabyte. */
const keptPage = keeping<Promise<Buffer>>(300);

const planFor = (issue: Issue) => keptPlan(idOf(issue), () => planOf(issue));

export const pageCountOf = (issue: Issue) => planFor(issue).leads.length + (issue.title.magazine ? 1 : 0);

async function draw(issue: Issue, page: number, width: number) {
  const { leads, pageAt } = planFor(issue);
  const { magazine, colour } = issue.title;
  const sheet = createSheet(width);
  const plan = pageAt(page - (magazine ? 2 : 1));
  if (plan) {
    if (page === 1) await drawMasthead(sheet, issue, leads[2]);
    else drawFolio(sheet, issue, page, plan.lead.copy.desk);
    await drawStories(sheet, plan, page === 1 ? TOP.front : TOP.inside, colour);
  } else if (magazine && leads[0]) await drawCover(sheet, issue, magazine.lettering, leads[0], leads[1]);
  return sheet.toJpeg();
}

/** A page as a JPEG file, set when it is first asked for. Nothing for a page that the edition lacks. */
export function print(issue: Issue, page: number, width = PAGE.width) {
  if (!Number.isInteger(page) || page < 1 || page > pageCountOf(issue)) return undefined;
  return keptPage(`${idOf(issue)}|${page}|${width}`, () => draw(issue, page, Math.min(width, PAGE.width)));
}

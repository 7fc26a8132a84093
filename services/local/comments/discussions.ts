/** A comment with the replies to it. */
export interface Said {
  /**
   * Holds no spaces, because `read` matches it as one unbroken run of characters. `seedStory`
   * makes the author's id from it, so "hawekind" becomes `commenter-hawekind`. The same spelling
   * under two stories is therefore one and the same commenter, and a misspelt name quietly makes a
   * new one.
   */
  name: string;
  /**
   * A fragment of HTML and not plain text: it may hold a `<br />` or a link whose address is
   * `article:` and a slug. `seedStory` hands it to `withAddresses` and puts the result in a
   * `<div>` as the comment's first revision.
   */
  text: string;
  /**
   * The respects a comment starts out with. They end up in `earlierRespects`, apart from the set
   * of readers who add their own later, and the total told is the sum of both: 48 here and two
   * readers in the set make 50.
   */
  respects: number;
  /**
   * True only for written lines with a star, since `compose` sets it to false on what it makes up.
   * Replies can carry it as well: the list of featured comments is filtered from all of a story's
   * comments, whatever their depth.
   */
  isFeatured: boolean;
  /**
   * Oldest first, like the threads themselves. The order matters beyond display: `seedStory` adds
   * a comment, then its replies, then the next thread, and gives out times by that running place.
   * A reply thus lands after the comment it answers, and before the thread that follows.
   */
  replies: Said[];
}

/** A line is "name respects: words". Each ">" before it goes one reply deeper, and "*" features it. Oldest first. */
function read(lines: string): Said[] {
  // Both the result and the list from which the walk for each line sets out. It holds just the
  // comments that answer nobody; deeper ones hang in the `replies` of these.
  const threads: Said[] = [];
  // The trim takes away the line breaks next to the backticks, which would otherwise give an empty
  // first line and end in the error below. Indentation on the later lines stays and is skipped by
  // the pattern. An empty line between two comments isn't skipped: it throws.
  for (const line of lines.trim().split('\n')) {
    // For ">> hawekind 19: No, that is the cook." this gives the depth ">>", no star, the name
    // "hawekind", the respects "19" and the rest as text. The marks have a fixed order, ">" before
    // "*", with at most one space before the name. The number ends at the first colon, so later
    // colons, as in "Next holiday: the Karoo", stay in the text. When nothing matches, `exec`
    // returns null and the empty array lets the defaults step in.
    const [, depth = '', star, name = '', respects, text = ''] = /^\s*(>*)(\*?) ?(\S+) (\d+): (.*)$/.exec(line) ?? [];
    // One test covers two cases, a line that doesn't match and a comment without words, as both
    // leave `text` empty. It has to come before the push, where a missing number would turn into
    // NaN. `discussions` is built while the module loads, so a mistyped line stops the program at
    // its start, and not when somebody opens that story.
    if (!text) throw new Error(`No comment: ${line}`);
    // Each ">" steps from the current list into the replies of its last comment. Under the rugby
    // story, ">> physio_fran 27" goes from the threads to "physio_fran 88", the last one so far,
    // then to "harriers4life 9", and joins the replies to that. So a line answers the nearest line
    // above it that is one level shallower, and moving a line can change whom it answers. Where a
    // list is still empty the step stays put: one ">" too many gives a shallower reply and no
    // error. The spread is there because a string has no `reduce`.
    const among = [...depth].reduce((list) => list.at(-1)?.replies ?? list, threads);
    // `among` is the list inside the tree and no copy, so the push is all it takes to hang the
    // comment in its place. Standing last there, it is now the one that a deeper line coming next
    // will answer. It needs a `replies` array of its own, as those lines push into it.
    among.push({ name, text, respects: Number(respects), isFeatured: Boolean(star), replies: [] });
  }
  // The length of this is the number of threads, not of comments. For "lemons-four-things" it is
  // 3, while there are 5 comments with the two replies. That is why `seedStory` counts with
  // `sizeOf`, which goes down into the replies, before it works out how many more to compose.
  return threads;
}

/** What readers said about the day's top stories, by slug. They count towards the article's `comments`. */
export const discussions: Record<string, Said[]> = {
  'saldervlei-trawler-tow': read(`
    * hawekind 48: My brother-in-law is on the Nerina. He has just phoned to ask who is fetching him. I have never been so glad to be a taxi.
    > nomsa_d 12: So happy for your family. Is he the one with the wrist?
    >> hawekind 19: No, that is the cook. Mine has only lost a boot.
    oldsalt_dave 21: A net and two fish bins as a sea anchor keeps the bow into the swell. That is what saved them. Somebody taught that skipper well.
    > thabo.m 6: I wondered what the brake was for. Thank you.
    > r.naidoo 4: And then he made tea.
    karoo_piet 7: Why was a 26-metre boat out at all? The warning was up since Tuesday.
    > oldsalt_dave 9: They left on Sunday and were on their way home. You cannot pull over.
    >> karoo_piet 8: Fair enough. I farm sheep.
    lee-ann.p 11: Could we have the names of the tug’s crew too? Two attempts in that sea.
    zanele_w 3: The harbour is still closed, see <a href="article:saldervlei-storm-live">the live page</a>. Please don’t drive down to look.
    marietjie_k 5: Eleven out, eleven home. Best sentence of the day.`),

  'rugby-mbatha-knee-five-months': read(`
    loosehead_lou 31: Twenty-seven Tests of being hit by the largest men on earth, and it is a boat trailer that gets him.
    > ayanda_s 14: While helping a neighbour, of course. It could not have happened any other way.
    * physio_fran 88: The intact cruciate is the real news here. Five months is honest for two ligaments and cartilage, as long as nobody hurries him for the play-offs.
    > harriers4life 9: We are top of the log. Somebody is going to hurry him.
    >> physio_fran 27: Then show them Dr Essack’s number.
    > deon.v 3: Does cartilage ever come right, though? Mine didn’t.
    >> physio_fran 11: At 29, repaired within two days, it has a good chance.
    deon.v 18: Nqoko is the wrong choice. A captain should be in the pack, where the referee is.
    > ayanda_s 25: Have you ever seen a scrum-half who was not next to the referee, talking?
    > thabo.m 12: He captained the under-20s for two years and lost three matches.
    > loosehead_lou 7: The captaincy is not the trouble. Who calls the line-out?
    >> deon.v 5: Human. Eleven minutes of experience.
    >>> loosehead_lou 16: And we lost two throws in them. I was in Cardiff. I am still wet.
    > zanele_w 4: Argentina will kick for touch all afternoon.
    > bongani77 6: Give him the three Tests before you bury him. There is more on him <a href="article:rugby-proteus-squad-nqoko-captain">here</a>.
    * mthatha_mama 64: The whole street knew by half past six. His mother did not need a telephone.
    harriers4life 13: Get well, captain. Next holiday: the Karoo. No boats.`),

  'parliament-water-bill': read(`
    r.naidoo 22: Eight members of the governing party absent for the biggest vote of the year. I would like to see the eight sick notes.
    * nomsa_d 173: I carried water from the age of seven until I left for college. People who call 6 000 litres symbolic have never had to lift twenty.
    > marietjie_k 41: Thank you. This should have been read out in the House.
    > gerrit_b 12: Nobody grudges the litres. But a right does not mend a pump.
    >> nomsa_d 38: No. It lets me take the man who didn’t mend it to court.
    karoo_piet 96: I borrowed over 20 years for drip lines, to use less water. Now my licence lasts ten. Explain clause 27 to my bank manager.
    > hydro_hanna 44: A review is not a cancellation. If you use less than you are licensed for, you are the last one they will come for.
    >> karoo_piet 20: I believe you. The bank wants it in writing.
    >>> hydro_hanna 17: That is fair. It belongs in the regulations, and those are open for comment until March.
    > bongani77 15: Downstream of you there is a town whose river stops every February.
    > gerrit_b 9: Same here, with pears. The trees take seven years to pay for themselves.
    > zanele_w 8: Mines have ten-year permits and still find lenders.
    > deon.v 3: Mines have other things to pledge.
    > ayanda_s 11: Farms under 20 hectares are exempt. Watch how many large ones become five small ones.
    > r.naidoo 14: Each owned by a different nephew.
    > lee-ann.p 2: Does this touch boreholes at home?
    >> hydro_hanna 6: Not for the house and garden. See <a href="article:water-bill-what-changes-at-home">the answers to readers</a>.
    > thabo.m 5: The minimum flow is the part our grandchildren will thank us for.
    > oldsalt_dave 4: The estuary at Langvlerk has not opened to the sea in three years. Ask the fish about clause 27.
    > sipho_ct 1: This will be in court before the ink is dry.
    > karoo_piet 23: Thank you all. More sense here than in eleven hours of debate.
    * hydro_hanna 131: I run a small waterworks. The line that matters is the 30%: water income must go to pipes first. Ours has been paying for the mayor’s car.
    > sipho_ct 18: 87 works qualify today. Where will they find 87 administrators who know a valve from a tap?
    >> hydro_hanna 29: Most of us were retrenched. We still have our boots.
    gerrit_b 27: R18.4 billion, of which R11 billion exists. The rest is “large users”, which in a year will mean everybody with a lawn.
    ayanda_s 35: Say what you like about Isaacs, she named her price in daylight.
    lee-ann.p 9: Is it 6 000 for each household or for each meter?<br />We are three families on one stand.
    > zanele_w 7: For each household, but you have to register with the municipality. Take every ID.`),

  'ledger-locksmith-19-schools': read(`
    bongani77 52: R18 400 a lock, eleven times, and the real man charged R650. Give him the tender.
    * marietjie_k 214: I taught at Kiewietkloof for nine years. When it rained we moved the desks, and the children knew which ones without being told. Thank you, Mrs Solomons.
    > thabo.m 61: My daughter is in grade 5 there now. They still know which ones.
    >> marietjie_k 38: Second row, by the window. Give her my love.
    karoo_piet 97: Eleven new locks for one door, and nobody at the treasury looked up from their tea.
    > r.naidoo 45: They did look up. The second report was sent to the very man it was about.
    > audit_annie 33: Each invoice was just under the amount that needs three quotations. That is never chance.
    >> karoo_piet 12: So a first-year clerk could have found it?
    >>> audit_annie 26: A spreadsheet could have found it.
    > gerrit_b 8: They have pleaded not guilty. Let the court hear it first.
    > zanele_w 19: The court can decide who. That the roofs are missing is not in dispute.
    > sipho_ct 7: I want to know more about the hairdresser’s cupboard.
    * audit_annie 120: 71 of 74 to the cent, in pencil, for three and a half years. I have worked with whole firms that were less exact. <a href="article:ledger-how-we-checked-the-green-book">The checking</a> is worth reading too.
    deon.v 14: She said no when he asked her. I would like to think I would have done better. I had two years to my pension once, too.
    nomsa_d 18: Please go back in March and see whether the first five schools have their roofs.
    > lee-ann.p 6: And take a ladder.`),

  'rand-steadies-ports-containers': read(`
    * gerrit_b 34: Four of those 38 000 containers were my pears. They made the ship with two days to spare. Whoever worked those night shifts: thank you.
    > crane_op_sbu 41: You’re welcome. We would like the overtime paid before Easter.
    r.naidoo 12: The rand falls in an afternoon and prices follow by Friday. It recovers, and prices need time to think.
    > audit_annie 8: There is a reason, though you won’t like it: <a href="article:rand-why-prices-take-months">this piece</a> explains it.
    sipho_ct 6: Clearing a queue is not the same as mending what caused it. Ask again in the citrus season.`),

  'durban-emergency-line': read(`
    * medic_mandla 102: I drive one of these ambulances. Yesterday I stood for three hours outside casualty because my stretcher was the only bed. I could hear the calls on the radio.
    > zanele_w 22: So more ambulances would only make a longer row?
    >> medic_mandla 37: Yes. Give us twenty spare stretchers at each door and you have your ambulances.
    r.naidoo 29: We waited 70 minutes for my father. The woman on the line stayed with us for all of them. It is not her fault.
    sipho_ct 17: Nine seconds is the figure in the annual report, naturally.`),

  'wind-on-the-ridge': read(`
    * nomsa_d 58: A trust with no deed, no trustees and no percentage is a hope. They are right to want it on paper.
    > gerrit_b 14: Agreed, and I have a lease like those. It took the lawyers one week when it was for us.
    karoo_piet 21: The sheep don’t mind the turbines. They queue in the shadow of the mast and move round with it.
    > lee-ann.p 9: A woolly sundial.
    hydro_hanna 12: Nine owners, R14 million a year. Is there a line to take the power away, or will it wait like <a href="article:baobab-solar-farm-waits-for-line">the solar farm</a>?`),

  'molefe-early-election-memo': read(`
    * ayanda_s 91: Every party has a memo like this. The story is that somebody close to her wanted us to read it this week.
    > r.naidoo 24: The week of the water vote. Eight absent members, one leak.
    >> ayanda_s 13: I did not want to be the one to say it.
    deon.v 33: She was advised to, and she didn’t. Is that not to her credit?
    > bongani77 18: It depends on why she didn’t.
    > sipho_ct 9: Fourteen months is a long time to keep the lights on.
    audit_annie 27: Please publish the whole paper, with the size of the sample. A forecast without one is a horoscope.`),

  'water-bill-what-changes-at-home': read(`
    * zanele_w 66: For anyone in arrears: print the part that says the minimum may not be cut off, and take it with you to the counter.
    lee-ann.p 15: Our landlord divides one bill by eight flats. Who gets the free litres, he or we?
    > hydro_hanna 21: You do. Ask him for the municipal account, and do it in writing.
    >> lee-ann.p 7: Letter is under his door.
    bongani77 19: 6 000 litres is 50 a day each for four people. I timed my son’s shower. We need to talk.`),

  'lemons-four-things': read(`
    * marietjie_k 29: Grate them before you squeeze them, and freeze the zest in a twist of paper. It took me forty years to get the order right.
    r.naidoo 16: The jar needs a month, whatever your impatience says. My mother added a chilli and some mustard seed.
    > thabo.m 4: Trying this. Does it stand in the sun or in the cupboard?
    >> r.naidoo 7: Sun for a week, then the cupboard.
    oldsalt_dave 22: A fifth thing, but it needs gin.`),
};

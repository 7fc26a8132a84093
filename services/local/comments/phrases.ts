// The sentences of comments that weren't written for one article. Each must fit any story of its kind.

export interface Phrases {
  /**
   * One is dealt to each composed comment, replies included, from a fresh pack for every story.
   * With the 30 names of `en`, nobody speaks twice in the first 30 composed comments; from the
   * 31st on, names come round again. A name also makes the author's id, so one that stands in both
   * languages, such as "karoo_piet", is a single commenter.
   */
  names: string[];
  /** By the first part of a section, or `public` for the news of the day. */
  remarks: Record<string, string[]> & { public: string[] };
  /** Fit every section. */
  general: string[];
  /**
   * Added after a remark, with a space between, in about four comments out of ten, and never to a
   * reply. Each has to be a full sentence that can follow any remark of its language.
   */
  closings: string[];
  /**
   * The whole text of a composed reply. It may answer a remark or another reply, picked without
   * regard to the words, so each must make sense under both.
   */
  replies: string[];
}

/**
 * One entry for each line. The pattern swallows the indentation and any blank lines between two
 * sentences, so blank lines may be used freely here, unlike in `read`. Without the trim, the line
 * break after the opening backtick would yield an empty first entry, which would be dealt as a
 * remark without words.
 */
const lines = (text: string) => text.trim().split(/\s*\n\s*/);
/**
 * Splits at any run of white space, so it makes no difference how the names are spread over rows.
 * For the same reason a name can't contain a space.
 */
const names = (text: string) => text.trim().split(/\s+/);

/**
 * `compose` takes the first part of a section, passes it through `talksLike` and looks for that
 * key in `remarks`; a key that isn't there falls back to `public`. The remarks found are shuffled
 * together with `general`. A lotto story thus has 5 + 10 = 15 different remarks before one
 * repeats, and a public one 10 + 10 = 20. A new key takes effect only if it is spelt like the
 * first part of a section or like a value in `talksLike`.
 */
const en: Phrases = {
  names: names(`
    thabo.m nomsa_d karoo_piet r.naidoo zanele_w ayanda_s deon.v bongani77 lee-ann.p gerrit_b sipho_ct marietjie_k
    oldsalt_dave lerato_m yusuf.a gogo_grace kev_in_pe priya_g tumi.r jacqui_l mandla_z sam_the_baker refilwe.t
    night_nurse andile_q colin1954 shireen.d musa_k bev_from_benoni kagiso.p`),
  remarks: {
    public: lines(`
      Who signs this off, and will we ever be told?
      I would like to see the same figures for the last five years.
      It is always the people with the least who wait the longest.
      Credit to the ones on the ground, who never get their names in the paper.
      We had much the same in our town, and nobody came to ask.
      Promises are cheap. Put a date on it.
      There is more to this than either side is saying.
      I have written to my councillor, for what that is worth.
      What does it cost, and who pays in the end?
      This deserves more attention than it will get in the holidays.`),
    sport: lines(`
      You cannot coach that kind of heart.
      I have followed this sport for thirty years and it still surprises me.
      Put the money into schools and clubs, and the rest will follow.
      The officials have the hardest job and the worst seats.
      My daughter read this and went straight out to practise.
      One good week doesn’t make a season.
      Why is so little of this on television?
      The volunteers keep the whole thing standing.
      I was there last year, and the crowd alone was worth the trip.
      Let us judge it at the end of the season.`),
    business: lines(`
      Small firms will feel this first, as always.
      I would like to see the margins before I clap.
      How many jobs, and for how long?
      Anyone who has had to meet a payroll will recognise this.
      The customer usually finds out last.
      Good to read about the people behind the figures.
      Give it two quarters and we shall know.`),
    life: lines(`
      Saved for the weekend.
      My grandmother knew all this, and we laughed at her.
      Practical, and no lecture. Thank you.
      I was doubtful, but you have talked me round.
      Could you do one for people on a tight budget?
      This is going on the fridge.
      We did something like it last year and still talk about it.`),
    opinion: lines(`
      I disagree with nearly all of it and enjoyed every line.
      You have put into words what I have thought for years.
      The strongest argument against this is not mentioned.
      Easy to say from a desk, but not wrong.
      I began this annoyed and ended it persuaded.
      Please give the other side a column too.`),
    world: lines(`
      We could learn something from this at home.
      Far away, and yet it all sounds familiar.
      I lived there for two years, and this rings true.
      Thank you for news from places that are not at war.
      I had to fetch the atlas.
      People are the same everywhere, thank goodness.`),
    stories: lines(`
      I had to stop halfway and make tea.
      What a remarkable thing to have found.
      Ordinary people are never ordinary when somebody asks properly.
      This will stay with me all week.
      I hope they know how many of us this has reached.
      More of these, please, and fewer politicians.`),
    lotto: lines(`
      Same numbers for twenty years, and I am still at work on Monday.
      I know the odds. I buy the daydream.
      I would tell nobody, and mend the roof.
      Always check your pockets before the wash.
      Somebody has to be lucky. It is never my somebody.`),
  },
  general: lines(`
    Clearly written, thank you.
    Please follow this up in a few months.
    I read this aloud at breakfast and we are still arguing.
    The last paragraph says it all.
    I did not know half of this.
    Sent to the family group.
    The headline does not do it justice.
    This is why I keep my subscription.
    I have more questions now than before, which is probably a good sign.
    Worth reading to the end before you comment.`),
  closings: lines(`
    Just my two cents.
    Time will tell.
    Greetings from Polokwane.
    Am I the only one?
    My neighbour thinks otherwise, of course.
    I would be glad to hear from someone who knows more.
    That is how it looks from the Eastern Cape, anyway.
    First time I have commented here.
    I said the same last year.`),
  replies: lines(`
    Exactly what I came here to say.
    I see it differently, but you put it well.
    That has not been my experience.
    Well said.
    Read it again, I think the article covers that.
    You may be right. I hope so.
    Same here.
    It is not quite that simple.
    I had not thought of it that way.
    My wife says the same, and she is usually right.
    Let us come back to this in a year.
    Fair point.
    We shall have to agree to differ.`),
};

/**
 * Has fewer kinds of remarks than `en`, which is allowed because only `public` is required. A
 * section `africa` becomes `world` by `talksLike`, finds no such key here and takes `public`,
 * which with `general` makes 6 + 8 = 14 different remarks.
 */
const af: Phrases = {
  names: names(`
    karoo_piet marietjie_k gerrit_b deon.v tannie_bets oom_sarel anneke.l wikus_j boland_bok elmarie77 jaco.dp
    ouma_lettie riaan_s chantal.a hawekind ilse_vdm fanie1961 shireen.d`),
  remarks: {
    public: lines(`
      Wie gaan hiervoor verantwoordelikheid neem?
      By ons op die dorp is dit presies dieselfde.
      Beloftes is goedkoop. Gee vir ons ’n datum.
      Dis altyd die gewone mense wat op die ou end betaal.
      Hier steek meer agter as wat ons hoor.
      Dankie aan dié wat die werk doen terwyl ander praat.`),
    sport: lines(`
      Sulke hart kan jy nie afrig nie.
      Dis op die platteland waar sport nog sport is.
      My kleinseun het dit gelees en dadelik gaan oefen.
      Een goeie week maak nie ’n seisoen nie.
      Hoekom sien ons dit nooit op televisie nie?`),
    life: lines(`
      Gebêre vir die naweek.
      My ouma het dit alles geweet, en ons het vir haar gelag.
      Prakties en sonder ’n preek. Dankie.
      Dié een gaan teen die yskas.`),
  },
  general: lines(`
    Mooi geskryf, dankie.
    Volg dit asseblief oor ’n paar maande op.
    Ek het dit aan ontbyttafel voorgelees en ons stry nog.
    Die laaste paragraaf sê alles.
    Ek het nie die helfte hiervan geweet nie.
    Aangestuur vir die hele familie.
    Lekker om dit in Afrikaans te lees.
    Dís hoekom ek inteken.`),
  closings: lines(`
    Dis nou maar my mening.
    Die tyd sal leer.
    Groete uit Upington.
    Is dit net ek?
    My buurman dink natuurlik anders.
    Ek het verlede jaar dieselfde gesê.`),
  replies: lines(`
    Presies wat ek wou sê.
    Ek sien dit anders, maar jy stel dit goed.
    Dis nie my ondervinding nie.
    Mooi gesê.
    Jy is dalk reg. Ek hoop so.
    Hier by ons ook.
    So eenvoudig is dit ongelukkig nie.
    Só het ek nog nie daaraan gedink nie.`),
};

/**
 * The keys are the values that a story's `lang` can have. `compose` takes the lists straight out
 * of the entry, with no language to fall back on, so a language without an entry would throw
 * there.
 */
export const phrases = { en, af };

/** Sections that talk like another. */
export const talksLike: Record<string, string> = {
  africa: 'world',
  documentaries: 'stories',
  goodnews: 'stories',
  podcasts: 'stories',
};

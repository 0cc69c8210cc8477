/*
 * Reduces a text to a list of plain meanings, so that two texts can be compared by what they say
 * and not by how they are spelled. While the module loads, the synonym lines and the verb stems
 * are spread out into one map from spellings, stems and sounds to a meaning. A text is then split
 * into words, loses its filler words, and has each remaining word looked up in that map. A word
 * without a meaning is kept by its sound, repeats stay in the list, and a text of nothing but
 * filler gives an empty one.
 */
import { TT_SYNONYMS, ttPhonetic, ttStem, ttWords } from '../answers/ttMatch';

/**
 * The trim matters for the indented tables below: without it a line would begin with an empty
 * word, and that empty word would become the meaning of the whole line.
 */
const words = (text: string) => text.trim().split(/\s+/);

/** What says nothing by itself: "phone dekh rahe hai" is about a phone and looking. */
const LITTLE: ReadonlySet<string> = new Set(
  words(`
    a an the of and or to in on at for from with by is are am was were be been being i we you u he she it its they them us my your our their his her
    this that some any just very too then there do does did doing done have has had can will would get gets getting got go goes going went gone
    ka ki ke ko se me mein mai main par pe per hai hain hae hi h ho hu hoon hun hua hui hue hota hote hoti hona hone hoga tha thi thay
    raha rahe rahi rha rhe rhi gaya gayi gaye gya gyi jana jaana jate jaate jata jaata jati jaati jane jaane jao ja jaye jayenge chala chale
    kar karna karne karte karta karti karo kare karke karenge krna krte krke kiya kr dena dene dete deta deti de diya do lena lene lete leta leti le liya
    wala wali wale vala vale bhi to toh na aur ek koi kuch kisi mera meri mere hum hamara hamari hamare apna apni apne yaar bas wahi
    band bandh off lag laga lagana lagane lagate lagta lagake saath sath bahut bohot zyada jyada kaafi sirf waha wahan yaha yahan ab abhi phir fir koshish
    mil mila mili mile milna milta milti jaise kya nikal nikalna nikalte nikala use using pakad pakadna pakadte sambhalna sambhal kahi kahin
    khichna kheechna khichte khichwana bana banana banane banate banao
    one someone somebody im ive hes shes theyre me him mujhe mujhko hame humein usne maine humne over finish finished khatam khatm khallas please plz
  `),
);

/** Verbs as they are typed: each takes any of the endings. */
const ENDINGS = ['', 'a', 'e', 'i', 'o', 'na', 'ne', 'ni', 'te', 'ta', 'ti', 'kar', 'ke', 'enge', 'ega', 'ana', 'ane', 'ate', 'ata'];
/**
 * Before the colon stands the meaning, after it the stems that take the endings. A line needs its
 * ": ", or there are no stems to split and loading the module fails. A meaning that also heads a
 * line of `SAME` joins the two: "forgot" and "bhoolna" both say forget.
 */
const VERBS = `
  look: dekh ghoor ghur
  talk: bol
  ask: pooch puch puchh poochh
  wake: uth jaag
  sit: baith
  stand: khad
  run: bhaag bhag daud
  walk: chal ghoom ghum
  play: khel
  dance: naach nach
  smile: muskur
  clap: taali
  forget: bhool bhul
  break: tod toot tut
  throw: phenk phek fek
  keep: rakh
  buy: kharid khareed
  open: khol khul
  stop: rok ruk
  hide: chhup chup
  steal: chur
  press: dab
  study: padh
  write: likh
  wash: dho
  bath: nah
  shout: chill cheekh chikh
  fight: jhagad
  count: gin
  change: badal badl
  find: dhoond dhund dhundh dhoondh
  wait: intezar intezaar
  move: hil hat
  tell: bata suna
  wear: pehen pehan
  fly: ud
  sweep: jhaad
  scold: daant dant
`;

/** Each line means one thing. What only sounds alike or ends differently is known by that. */
const SAME = `
  look see saw watch nazar
  talk speak say chat spoke conversation baat baatein baatain gappe gossip
  kathi
  eat food khana kha khate khata khati khane khaya khaye ate bhojan
  drink peena pina peete pite peeta
  sleep so sona sote sota soti sone soya soye soyi neend nind slept asleep
  cry rona rote rota rone roya roye ro aansu tears weep
  song gaana gana gaane gane gaate gaata sing sang
  forget forgot
  break broke broken
  steal stole chori
  study read padhai
  bath shower
  wash dhulai
  clean safai saaf saf
  shout scream yell
  fight ladai jhagda ladna ladte
  no not nahi nahin nhi nai mat bina without dont doesnt didnt cant couldnt wont wouldnt isnt wasnt arent havent hasnt
  mirror aaina aina sheesha sheeshe
  home house ghar
  water paani pani
  shoe joota joote jute jootey juta
  slipper chappal
  clothes kapda kapde kapdey kapre
  bag basta jhola thaila thela theli panni
  book kitab kitabein
  money paisa paise cash
  friend dost
  shirt tshirt tee
  place jagah
  wake woke
  cracker patakha patakhe
  child children kid bachcha bache bachhe
  neighbour neighbor padosi padose
  son beta ladka
  guest mehmaan
  people log
  aunty aunt
  umbrella chhata chhatri
  rain baarish barsaat
  light batti bijli electricity lite
  fan pankha pankhe
  sound awaaz awaz noise shor
  window khidki
  wall deewar
  terrace chhat roof rooftop
  floor zameen farsh
  bed bistar palang
  chair kursi
  road sadak rasta
  pothole gaddha gaddhe khadda khadde
  tree ped
  flower phool phul
  plant paudha paudhe
  dog kutta kutte kutton doggy
  cat billi
  cow gaay
  elephant haathi
  mosquito machhar macchar
  tea chai
  milk doodh dudh
  sweet mithai meetha
  egg anda ande
  onion pyaaz pyaj pyaz
  potato aloo aalu alu
  tomato tamatar
  chilli mirch mirchi
  lemon nimbu
  rice chawal
  curd dahi
  pickle achaar
  vegetable sabzi subzi
  fruit phal
  old purana purane purani
  new naya naye nayi
  big bada badi bade
  near paas nazdeek close closer
  far dur
  late der deri
  lost kho khoya khona lose miss chhoot chhooti
  bell ghanti doorbell
  trip ghoomna ghumna ghoomne
  luggage saman
  whistle seeti siti
  peace shanti sukoon
  wet geela geele geeli
  last pichla pichle pichli aakhri
  snake saanp sanp
  garbage kachra kachre kuda kude
  strong mazboot
  rent kiraya
  picture photo foto tasveer
  notes note
  news khabar khabrein
  clock ghadi
  moon chand
  bird chidiya
  coin sikka sikke
  head sar sir
  massage malish
  sock moza moja moze moje mojey
  smell khushboo mehak
  mood mann
  message msg
  small chhota chhoti chhote chota choti chote
  bad kharab
  hot garam
  cold thanda thandi
  white safed
  black kaala kala kaali
  internet net
  train rail
  car gaadi gadi
  work kaam
  marriage wedding shaadi
  birthday bday janamdin
  name naam
  hair baal
  hand haath hath
  foot feet
  eye aankh aankhein
  face chehra shakal munh muh
  breath saans
  fever bukhar
  sick tabiyat tabiyet bimar unwell
  medicine dawai dawa
  anger angry gussa
  story kahani
  advice gyaan gyan salah
  fire aag
  smoke dhuan dhua
  dust dhool dhul
  mud mitti
  stone patthar
  stick danda lakdi
  paper kagaz
  box dabba dabbe dibba
  key chaabi
  lock taala tala
  wire taar cable
  bucket balti
  soap sabun
  towel tauliya
  blanket kambal rajai
  pillow takiya
  bedsheet chadar
  newspaper akhbar
  everyone everybody sab sabhi sabko
  other another dusra dusre dusri
  wrong galat
  outside bahar
  down neeche
  back peeche
  front aage saamne
  quiet silent silence chup chupchap shaant
  night raat
  morning subah
  bathroom washroom toilet
  door darwaza
  doctor daktar
`;

/** Shorter words sound like too many others. */
const soundOf = (word: string) => (word.length > 4 ? `~${ttPhonetic(word)}` : word);
/**
 * From the surest to the loosest, an order that `meaningOf` relies on. The `~` keeps a sound from
 * being taken for a listed spelling.
 */
const formsOf = (word: string) => [word, ttStem(word), soundOf(word)];

/**
 * The first word of a line is the meaning of all its words, itself included: "look see saw" gives
 * see → look and look → look. Putting another word first renames the meaning, which would part it
 * from the same meaning in `VERBS`. The name "no" also counts in `matchGuess`, where sharing only
 * that is not enough.
 */
const listed = SAME.trim().split('\n').flatMap((line) => words(line).map((word, _, [meaning]) => [word, meaning!] as const));
/**
 * Each stem is joined to each ending, whether or not that makes a real word: "dekh" and "te" give
 * dekhte → look. The meaning itself goes in too, so that the English verb is found even without a
 * line in `SAME`.
 */
const conjugated = VERBS.trim().split('\n').flatMap((line) => {
  const [meaning, stems] = line.trim().split(': ') as [string, string];
  return [meaning, ...words(stems).flatMap((stem) => ENDINGS.map((ending) => stem + ending))].map((word) => [word, meaning] as const);
});
/**
 * Listed words stand before conjugated ones because the first entry for a word wins. "ghoomna" is
 * listed under trip and is also "ghoom" with "na" under walk: it means trip, while "ghoomte",
 * which isn't listed, means walk.
 */
const exact = [...listed, ...conjugated];
/**
 * Stems and sounds of all the words above lead to the same meanings, which is how a spelling that
 * nobody listed can still be understood.
 */
const alike = exact.flatMap(([word, meaning]) => formsOf(word).map((form) => [form, meaning] as const));
/** A word itself comes before what is like it: "son" is no form of "sone". Otherwise the first entry holds. */
const meanings = new Map([...exact, ...alike].reverse());

/** Looking and looked are look, doston is dost. */
const withoutEnding = (word: string) => (word.length > 4 ? word.replace(/(ing|ed|on|o)$/, '').replace(/([^aeiousl])\1$/, '$1') : word);
/**
 * The first form that has a meaning decides. A form without one adds an empty list and so drops
 * out; if none has one, the result is undefined and the caller goes on to its next attempt.
 */
const meaningOf = (word: string) => formsOf(word).flatMap((form) => meanings.get(form) ?? [])[0];

function plainWord(typed: string): string {
  // Shared synonyms are applied before anything else, by the word as typed and then by its stem,
  // so the tables here see the replacement and not what was typed.
  const word = TT_SYNONYMS.get(typed) ?? TT_SYNONYMS.get(ttStem(typed)) ?? typed;
  const root = withoutEnding(word);
  // The whole word goes before its root, since cutting can spoil a listed word: "wedding" would be
  // cut to "wed", but whole it is found under marriage. A word that neither finds is reduced to
  // the sound of its stem, so two spellings of an unlisted word can still agree.
  return meaningOf(word) ?? meaningOf(root) ?? soundOf(ttStem(root));
}

/** What a text says, however it was put: "mirror me dekhte hai" says mirror and look. */
export const plainWords = (text: string): string[] =>
  ttWords(text)
    .filter((word) => !LITTLE.has(word))
    .map(plainWord);

import { TT_SYNONYMS, ttPhonetic, ttStem, ttWords } from '../answers/ttMatch';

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
  `),
);

/** Verbs as they are typed: each takes any of the endings. */
const ENDINGS = ['', 'a', 'e', 'i', 'o', 'na', 'ne', 'ni', 'te', 'ta', 'ti', 'kar', 'ke', 'enge', 'ega', 'ana', 'ane', 'ate', 'ata'];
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
  laugh: hans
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
  listen: sunn
  count: gin
  change: badal badl
  find: dhoond dhund dhundh dhoondh
  wait: intezar intezaar
  fall: gir
  move: hil hat
  tell: bata suna
  wear: pehen pehan
  fly: ud
  sweep: jhaad
  burn: jal
  scold: daant dant
`;

/** Each line means one thing. */
const SAME = `
  look see saw watch nazar
  talk speak say chat spoke conversation baat baatein baatain baate gappe gossip
  eat food khana khaana kha khate khaate khata khati khane khaane khaya khaye ate bhojan
  drink peena pina peete pite peeta
  sleep so sona sote sota soti sone soya soye soyi neend nind slept asleep
  cry rona rote rota rone roya roye ro aansu aansoo tears tear weep
  song gaana gana gaane gane gaate gaata sing sang singing
  forget forgot
  break broke broken
  steal stole chori
  study read padhai padhaai
  bath nahana nahane nahate shower bathe
  wash dhona dhote dhone dhulai
  clean safai saaf saf
  shout scream yell
  fight ladai jhagda ladna ladte ladte
  laugh hasna hasi hansi haste
  no not nahi nahin nhi nai mat bina without dont didnt cant wont isnt
  mirror aaina aina sheesha sheeshe shisha shishe
  home house ghar
  water paani pani
  shoe joota joote jute jutte jootey juta jutey
  slipper chappal
  clothes cloth kapda kapde kapdey kapre
  bag basta jhola thaila thela
  book kitab kitaab kitabein
  money paisa paise cash
  friend dost
  shirt tshirt tee
  place jagah
  wake woke
  cracker patakha patakhe pataka
  child children kid bachcha bachche baccha bacche bacha bache bachhe
  neighbour neighbor padosi padose
  guest mehmaan mehman
  people log logon
  aunty auntie aunt
  rain baarish barish baarissh barsaat
  light batti bijli electricity lite
  fan pankha pankhe
  sound awaaz awaz aawaz noise shor
  window khidki
  wall deewar diwar
  terrace chhat roof rooftop
  floor zameen jameen farsh
  bed bistar palang
  chair kursi
  road sadak rasta raasta
  tree ped
  flower phool phul
  plant paudha paudhe
  dog kutta kutte kutton doggy
  cat billi
  cow gaay
  mosquito machhar macchar machar
  tea chai chay
  milk doodh dudh
  sweet mithai meetha
  egg anda ande
  onion pyaaz pyaj pyaz
  potato aloo aalu alu
  tomato tamatar
  chilli chili mirch mirchi
  lemon nimbu neembu
  rice chawal
  curd dahi
  pickle achaar achar
  vegetable sabzi sabji subzi
  fruit phal
  old purana purane purani
  new naya naye nayi
  big bada badi bade
  near paas pass nazdeek nazdik close closer
  far dur
  late der deri
  lost kho khoya khona lose miss missed chhoot chhut chhooti
  bell ghanti doorbell
  trip ghoomna ghumna ghoomne
  luggage saman samaan
  whistle seeti siti sitti
  peace shanti sukoon
  wet geela geele geeli
  last pichla pichle pichli aakhri akhri
  snake saanp sanp
  garbage kachra kachre kuda kude
  strong mazboot majboot
  rent kiraya
  picture photo pic foto tasveer
  notes note
  news khabar khabrein
  clock ghadi
  kathi
  moon chand chaand
  bird chidiya
  coin sikka sikke
  head sar sir
  massage malish maalish
  sock moza moja moze moje mojey
  smell khushboo khushbu mehak
  mood mann man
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
  marriage wedding shaadi shadi
  birthday bday janamdin
  name naam
  hair baal
  hand haath hath
  foot feet
  eye aankh aankhein aankhe
  face chehra shakal munh muh
  breath saans breathe
  fever bukhar bukhaar
  sick tabiyat tabiyet ill bimar beemar bimaar unwell
  medicine dawai dawa davai
  anger angry gussa
  story kahani
  advice gyaan gyan salah
  fire aag
  smoke dhuan dhua
  dust dhool dhul
  mud mitti
  stone patthar pathar
  stick danda lakdi
  paper kagaz kaagaz kagaj
  box dabba dabbe dibba
  key chaabi chabi
  lock taala tala
  wire taar cable
  bucket balti
  soap sabun
  towel tauliya
  blanket kambal rajai razai
  pillow takiya
  bedsheet chadar chaddar
  newspaper akhbar akhbaar
  everyone everybody sab sabhi sabko
  other another dusra doosra dusre doosre dusri
  wrong galat
  outside bahar baahar
  down neeche niche
  back peeche piche
  front aage saamne samne
  quiet silent silence chup chupchap shaant shant
  night raat
  morning subah
  bathroom washroom toilet
  door darwaza darwaja
  doctor daktar
`;

const meanings = new Map<string, string>();
/** Shorter words sound like too many others. */
const soundOf = (word: string) => (word.length > 4 ? `~${ttPhonetic(word)}` : word);
const formsOf = (word: string) => [word, ttStem(word), soundOf(word)];
const learn = (word: string, meaning: string) => {
  for (const form of formsOf(word)) if (!meanings.has(form)) meanings.set(form, meaning);
};
for (const line of SAME.trim().split('\n')) {
  const [meaning, ...others] = words(line);
  for (const word of [meaning!, ...others]) learn(word, meaning!);
}
for (const line of VERBS.trim().split('\n')) {
  const [meaning, stems] = line.trim().split(': ') as [string, string];
  learn(meaning, meaning);
  for (const stem of words(stems)) for (const ending of ENDINGS) learn(stem + ending, meaning);
}

/** Looking and looked are look, doston is dost. */
const withoutEnding = (word: string) => (word.length > 4 ? word.replace(/(ing|ed|on|o)$/, '').replace(/([^aeiousl])\1$/, '$1') : word);
const meaningOf = (word: string) => formsOf(word).flatMap((form) => meanings.get(form) ?? [])[0];

function plainWord(typed: string): string {
  const word = TT_SYNONYMS.get(typed) ?? TT_SYNONYMS.get(ttStem(typed)) ?? typed;
  const root = withoutEnding(word);
  return meaningOf(word) ?? meaningOf(root) ?? soundOf(ttStem(root));
}

/** What a text says, however it was put: "mirror me dekhte hai" says mirror and look. */
export const plainWords = (text: string): string[] =>
  ttWords(text)
    .filter((word) => !LITTLE.has(word))
    .map(plainWord);

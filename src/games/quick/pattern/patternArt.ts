/** What stands in a row of pictures: how it is drawn, and what it is called aloud. */
export const PATTERN_ART: Readonly<Record<string, { name: string; source: number }>> = {
  '🔺': { name: 'red triangle', source: require('../../../../assets/games/patterns/triangle.webp') },
  '🟦': { name: 'blue square', source: require('../../../../assets/games/patterns/square.webp') },
  '🟡': { name: 'yellow circle', source: require('../../../../assets/games/patterns/circle.webp') },
  '🔶': { name: 'orange diamond', source: require('../../../../assets/games/patterns/diamond.webp') },
  '⬛': { name: 'black square', source: require('../../../../assets/games/patterns/block.webp') },
  '🟣': { name: 'purple ring', source: require('../../../../assets/games/patterns/ring.webp') },
  '🍕': { name: 'pizza', source: require('../../../../assets/games/patterns/pizza.webp') },
  '🥭': { name: 'mango', source: require('../../../../assets/games/foods/mango.webp') },
  '🌶️': { name: 'chilli', source: require('../../../../assets/games/foods/chilli.webp') },
  '🍩': { name: 'doughnut', source: require('../../../../assets/games/patterns/donut.webp') },
  '🏏': { name: 'cricket bat', source: require('../../../../assets/games/patterns/bat.webp') },
  '🎬': { name: 'clapperboard', source: require('../../../../assets/games/patterns/clapper.webp') },
  '🪔': { name: 'diya', source: require('../../../../assets/games/patterns/diya.webp') },
  '🐘': { name: 'elephant', source: require('../../../../assets/games/patterns/elephant.webp') },
  '🚀': { name: 'rocket', source: require('../../../../assets/games/patterns/rocket.webp') },
  '🎧': { name: 'headphones', source: require('../../../../assets/games/patterns/headphones.webp') },
};

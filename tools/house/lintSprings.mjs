// Reanimated gives a spring that names no mass one of 4: tuned for 1, it trembles for seconds.
const tunes = (name) => name === 'stiffness' || name === 'damping';

const nameMass = {
  create(context) {
    const check = (node, names) => {
      if (names.some(tunes) && !names.includes('mass')) context.report({ node, message: 'Name the mass of this spring too (1, as a rule): the default is 4.' });
    };
    return {
      ObjectExpression(node) {
        // An object with a spread is passed over, since its mass may come from there.
        if (node.properties.every(({ type }) => type === 'Property')) check(node, node.properties.map(({ key }) => key.name));
      },
      'CallExpression[callee.property.name="springify"]'(node) {
        const chain = [];
        // Climbs from one method to the next, two parents at a time:
        // springify().damping(12).stiffness(90) gives damping and stiffness, and is reported. Only
        // what follows springify() is seen.
        for (let { parent } = node; parent.type === 'MemberExpression'; parent = parent.parent.parent) chain.push(parent.property.name);
        check(node, chain);
      },
    };
  },
};

export default { meta: { name: 'springs' }, rules: { 'name-mass': nameMass } };

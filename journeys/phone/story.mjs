export default { tap: 'Water bill passes', see: 'Every household in the country will have a legal right' };

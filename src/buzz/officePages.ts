/** Companies whose pages are about life at work. */
interface OfficeCompany {
  slug: string;
  name: string;
  emoji: string;
  blurb: string;
  /**
   * Not consulted by isOfficeSlug, which knows a page by its slug alone.
   */
  aliases: readonly string[];
}

/**
 * Everything after the blurb is gathered into `aliases`, which is an empty list if nothing
 * follows. The emoji is the same for every company made here.
 */
const company = (slug: string, name: string, blurb: string, ...aliases: string[]): OfficeCompany => ({ slug, name, emoji: '🏢', blurb, aliases });

/**
 * The slug comes first and the shown name second. Both are strings, so the compiler wouldn't
 * notice if they were swapped, and isOfficeSlug would then miss the page.
 */
export const OFFICE_COMPANIES: readonly OfficeCompany[] = [
  company('tcs', 'TCS', 'Where the ID card goes on before the shoes', 'tata consultancy'),
  company('infosys', 'Infosys', 'A campus so green, you forget the stand-up', 'infy'),
  company('wipro', 'Wipro', 'The cab leaves at 6:40. The call ends at 6:55'),
  company('hcltech', 'HCLTech', 'One more training, then the project', 'hcl'),
  company('tech-mahindra', 'Tech Mahindra', 'Shift starts when the city sleeps', 'techm'),
  company('ltimindtree', 'LTIMindtree', 'Two cafeterias, one group for lunch plans', 'mindtree', 'lti'),
  company('cognizant', 'Cognizant', 'The calendar is full. So is the food court', 'cts'),
  company('accenture', 'Accenture', 'Every slide has a next slide'),
  company('capgemini', 'Capgemini', 'On the bench, but never off the group chat'),
  company('ibm-india', 'IBM India', 'Password expires today. Again', 'ibm'),
  company('persistent-systems', 'Persistent Systems', 'The name is also the follow-up mail', 'persistent'),
  company('mphasis', 'Mphasis', 'Camera off, chai on'),
  company('zoho', 'Zoho', 'The village office has better tea'),
  company('freshworks', 'Freshworks', 'A ticket for everything, even for cake'),
];

/** Pages of brands that people also work for. */
export const OFFICE_TAGGED_EXISTING: readonly string[] = ['amazon', 'flipkart', 'swiggy', 'zomato'];

/**
 * Built once when the module loads, from both lists. The tagged brands count as office pages
 * although they have no name, blurb or aliases here.
 */
const SLUGS = new Set([...OFFICE_COMPANIES.map(({ slug }) => slug), ...OFFICE_TAGGED_EXISTING]);

/**
 * Null, undefined and an empty string answer false before the lookup. The match is exact, so a
 * slug in capitals isn't found.
 */
export const isOfficeSlug = (slug: string | null | undefined): boolean => !!slug && SLUGS.has(slug);

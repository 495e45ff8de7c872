import { profile } from '@/ui/texts/profile';

/** The texts as the service keeps them, odd spellings included. */
const split = (names: string) => [profile.notSpecified, ...names.trim().split(/;\s+/)];

export const provinceCA = split(`
  Alberta; British Columbia; Manitoba; New Brunswick; Newfoundland; Northwest Territories; Nova Scotia; Nunavut;
  Ontario; Prince Edward Island; Quebec; Saskatchewan; Yukon
`);

export const provinceUS = split(`
  Alabama; Alaska; Arizona; Arkansas; California; Colorado; Connecticut; Delaware; District of Columbia; Florida;
  Georgia; Hawaii; Idaho; Illinois; Indiana; Iowa; Kansas; Kentucky; Louisiana; Maine; Maryland; Massachusetts;
  Michigan; Minnesota; Mississippi; Missouri; Montana; Nebraska; Nevada; New Hampshire; New Jersey; New Mexico;
  New York; North Carolina; North Dakota; Ohio; Oklahoma; Oregon; Pennsylvania; Rhode Island; South Carolina;
  South Dakota; Tennessee; Texas; Utah; Vermont; Virginia; Washington; West Virginia; Wisconsin; Wyoming
`);

export const countryArray = split(`
  Canada; United States of America; United Kingdom; Afghanistan; Albania; Algeria; Andorra; Angola;
  Antigua and Barbuda; Argentina; Armenia; Austria; Australia; Azerbaijan; Bahamas, The; Bahrain; Bangladesh;
  Barbados; Belarus; Belgium; Belize; Benin; Bhutan; Bolivia; Bosnia and Herzegovina; Botswana; Brazil; Brunei;
  Bulgaria; Burkina Faso; Burma; Burundi; Cambodia; Cameroon; Cape Verde; Central African Republic; Chad; Chile;
  China; Colombia; Comoros; Congo; Costa Rica; Cote dIvoire; Croatia; Cuba; Cyprus; Czech Republic; Denmark; Djibouti;
  Dominica; Dominican Republic; Ecuador; Egypt; El Salvador; Equatorial Guinea; Eritrea; Estonia; Ethiopia; Fiji;
  Finland; France; Gabon; Gambia; Georgia; Germany; Ghana; Greece; Grenada; Guatemala; Guinea; Guyana; Haiti;
  Honduras; Hong Kong; Hungary; Iceland; Indonesia; India; Iran; Iraq; Ireland; Israel; Italy; Jamaica; Japan; Jordan;
  Kazakhstan; Kenya; Kiribati; Korea North; Korea South; Kosovo; Kuwait; Kyrgyzstan; Laos; Latvia; Lebanon; Lesotho;
  Liberia; Libya; Liechtenstein; Lithuania; Luxembourg; Macau; Macedonia; Madagascar; Malawi; Malaysia; Maldives;
  Mali; Malta; Marshall Islands; Mauritania; Mauritius; Mexico; Micronesia; Moldova; Monaco; Mongolia; Montenegro;
  Morocco; Mozambique; Namibia; Nauru; Nepal; Netherlands; Netherlands Antilles; New Zealand; Nicaragua; Niger;
  Nigeria; Norway; Oman; Pakistan; Palau; Palestinian Territories; Panama; Papua New Guinea; Paraguay; Peru;
  Phillippines; Poland; Portugal; Qatar; Romania; Russia; Rwanda; Saint Lucia; Saint Vincent and the Grenadines;
  Samoa; San Marino; Sao Tome and Principe; Saudi Arabia; Senegal; Serbia; Seychelles; Sierra Leone; Singapore;
  Slovakia; Slovenia; Solomon Islands; Somalia; South Africa; Spain; Sri Lanka; Sudan; Suriname; Swaziland; Sweden;
  Switzerland; Syria; Taiwan; Tajikistan; Tanzania; Thailand; Timor-Leste; Togo; Tonga; Trinidad and Tobago; Tunisia;
  Turkey; Turkmenistan; Tuvalu; Uganda; Ukraine; United Arab Emirates; Uruguay; Uzbekistan; Vanuatu; Venezuela;
  Vietnam; Yemen; Zambia; Zimbabwe
`);

/** Others have provinces too, but the service knows none of theirs. */
export const requireProvince = (country?: string | null) =>
  country === 'Canada' || country === 'United States of America';

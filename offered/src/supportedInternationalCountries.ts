/** The countries that orders are sent to, except those that the EU store serves. */
export const supportedInternationalCountries: readonly string[] = [
  'AE AG AI AM AR AU AW AZ BB BD BH BJ BL BM BN BO BR BS BT BW BZ CA CK CL CN CO CR CV DJ DM DO DZ EC EG ET',
  'FJ FK FM FO GD GE GF GL GN GP GT GW GY HK HN HT ID IE IL IN JM JO JP KE KG KH KI KM KN KR KW KY KZ LA LB',
  'LC LK LS MA MG MH MN MO MP MQ MR MS MU MV MW MX MY MZ NA NC NG NI NP NR NU NZ OM PA PE PF PG PH PK PW PY',
  'QA RE SA SB SC SD SG SN SR ST SV SZ TC TH TL TN TO TT TV TW TZ US UY UZ VE VG VN VU WS ZA ZM ZW',
].flatMap((codes) => codes.split(' '));

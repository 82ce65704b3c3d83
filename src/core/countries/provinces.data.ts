/**
 * The commerce platform's provinces by country code: one province a line, in the platform's order: "code: name =
 * display name | another form of the name". The display name is only given if it differs. Question marks within names
 * are the platform's own.
 */
export const PROVINCES: Record<string, string> = {
  AE: `
AZ: Abu Dhabi
AJ: Ajman
DU: Dubai
FU: Fujairah
RK: Ras al-Khaimah
SH: Sharjah
UQ: Umm al-Quwain
`,
  AR: `
B: Buenos Aires = Buenos Aires Province
K: Catamarca
H: Chaco
U: Chubut
C: Ciudad Autónoma de Buenos Aires = Buenos Aires (Autonomous City)
X: Córdoba
W: Corrientes
E: Entre Ríos
P: Formosa
Y: Jujuy
L: La Pampa
F: La Rioja
M: Mendoza
N: Misiones
Q: Neuquén
R: Río Negro
A: Salta
J: San Juan
D: San Luis
Z: Santa Cruz
S: Santa Fe
G: Santiago del Estero
V: Tierra del Fuego
T: Tucumán
`,
  AU: `
ACT: Australian Capital Territory
NSW: New South Wales
NT: Northern Territory
QLD: Queensland
SA: South Australia
TAS: Tasmania
VIC: Victoria
WA: Western Australia
`,
  BR: `
AC: Acre
AL: Alagoas
AP: Amapá
AM: Amazonas
BA: Bahia
CE: Ceará
DF: Distrito Federal = Federal District
ES: Espírito Santo
GO: Goiás
MA: Maranhão
MT: Mato Grosso
MS: Mato Grosso do Sul
MG: Minas Gerais
PA: Pará
PB: Paraíba
PR: Paraná
PE: Pernambuco
PI: Piauí
RN: Rio Grande do Norte
RS: Rio Grande do Sul
RJ: Rio de Janeiro
RO: Rondônia
RR: Roraima
SC: Santa Catarina
SP: São Paulo
SE: Sergipe
TO: Tocantins
`,
  CA: `
AB: Alberta
BC: British Columbia
MB: Manitoba
NB: New Brunswick
NL: Newfoundland and Labrador | Newfoundland
NT: Northwest Territories
NS: Nova Scotia
NU: Nunavut
ON: Ontario
PE: Prince Edward Island
QC: Quebec | Québec
SK: Saskatchewan
YT: Yukon
`,
  CL: `
AP: Arica y Parinacota
TA: Tarapacá
AN: Antofagasta
AT: Atacama
CO: Coquimbo
VS: Valparaíso
RM: Santiago = Santiago Metropolitan
LI: O'Higgins = Libertador General Bernardo O’Higgins
ML: Maule
NB: Ñuble
BI: Biobío = Bío Bío
AR: Araucanía
LR: Los Ríos
LL: Los Lagos
AI: Aysén
MA: Magallanes = Magallanes Region
`,
  CN: `
AH: Anhui | 安徽
BJ: Beijing | 北京
CQ: Chongqing | 重庆
FJ: Fujian | 福建
GS: Gansu | 甘肃
GD: Guangdong | 广东
GX: Guangxi | 广西
GZ: Guizhou | 贵州
HI: Hainan | 海南
HE: Hebei | 河北
HL: Heilongjiang | 黑龙江
HA: Henan | 河南
HB: Hubei | 湖北
HN: Hunan | 湖南
NM: Inner Mongolia | 内蒙古
JS: Jiangsu | 江苏
JX: Jiangxi | 江西
JL: Jilin | 吉林
LN: Liaoning | 辽宁
NX: Ningxia | 宁夏
QH: Qinghai | 青海
SN: Shaanxi | 陕西
SD: Shandong | 山东
SH: Shanghai | 上海
SX: Shanxi | 山西
SC: Sichuan | 四川
TJ: Tianjin | 天津
XJ: Xinjiang | 新疆
YZ: Xizang = Tibet | 西藏
YN: Yunnan | 云南
ZJ: Zhejiang | 浙江
`,
  CO: `
DC: Bogotá, D.C. = Capital District
AMA: Amazonas
ANT: Antioquia
ARA: Arauca
ATL: Atlántico
BOL: Bolívar
BOY: Boyacá
CAL: Caldas
CAQ: Caquetá
CAS: Casanare
CAU: Cauca
CES: Cesar
CHO: Chocó
COR: Córdoba
CUN: Cundinamarca
GUA: Guainía
GUV: Guaviare
HUI: Huila
LAG: La Guajira
MAG: Magdalena
MET: Meta
NAR: Nariño
NSA: Norte de Santander
PUT: Putumayo
QUI: Quindío
RIS: Risaralda
SAP: San Andrés, Providencia y Santa Catalina = San Andrés & Providencia
SAN: Santander
SUC: Sucre
TOL: Tolima
VAC: Valle del Cauca
VAU: Vaupés
VID: Vichada
`,
  CR: `
CR-A: Alajuela
CR-C: Cartago
CR-G: Guanacaste
CR-H: Heredia
CR-L: Limón
CR-P: Puntarenas
CR-SJ: San José
`,
  EG: `
SU: 6th of October
SHR: Al Sharqia
ALX: Alexandria
ASN: Aswan
AST: Asyut
BH: Beheira
BNS: Beni Suef
C: Cairo
DK: Dakahlia
DT: Damietta
FYM: Faiyum
GH: Gharbia
GZ: Giza
HU: Helwan
IS: Ismailia
KFS: Kafr el-Sheikh
LX: Luxor
MT: Matrouh
MN: Minya
MNF: Monufia
WAD: New Valley
SIN: North Sinai
PTS: Port Said
KB: Qalyubia
KN: Qena
BA: Red Sea
SHG: Sohag
JS: South Sinai
SUZ: Suez
`,
  ES: `
C: A Coruña
VI: Álava
AB: Albacete
A: Alicante
AL: Almería
O: Asturias = Asturias Province
AV: Ávila
BA: Badajoz
PM: Balears = Balears Province
B: Barcelona
BU: Burgos
CC: Cáceres
CA: Cádiz
S: Cantabria = Cantabria Province
CS: Castellón
CE: Ceuta
CR: Ciudad Real
CO: Córdoba
CU: Cuenca
GI: Girona
GR: Granada
GU: Guadalajara
SS: Guipúzcoa = Gipuzkoa
H: Huelva
HU: Huesca
J: Jaén
LO: La Rioja = La Rioja Province
GC: Las Palmas
LE: León
L: Lleida
LU: Lugo
M: Madrid = Madrid Province
MA: Málaga
ML: Melilla
MU: Murcia
NA: Navarra
OR: Ourense
P: Palencia
PO: Pontevedra
SA: Salamanca
TF: Santa Cruz de Tenerife
SG: Segovia
SE: Sevilla = Seville
SO: Soria
T: Tarragona
TE: Teruel
TO: Toledo
V: Valencia
VA: Valladolid
BI: Vizcaya = Biscay
ZA: Zamora
Z: Zaragoza
`,
  GB: `
BFP: British Forces
ENG: England
NIR: Northern Ireland
SCT: Scotland
WLS: Wales
`,
  GT: `
AVE: Alta Verapaz
BVE: Baja Verapaz
CMT: Chimaltenango
CQM: Chiquimula
EPR: El Progreso
ESC: Escuintla
GUA: Guatemala
HUE: Huehuetenango
IZA: Izabal
JAL: Jalapa
JUT: Jutiapa
PET: Petén
QUE: Quetzaltenango
QUI: Quiché
RET: Retalhuleu
SAC: Sacatepéquez
SMA: San Marcos
SRO: Santa Rosa
SOL: Sololá
SUC: Suchitepéquez
TOT: Totonicapán
ZAC: Zacapa
`,
  HK: `
HK: Hong Kong Island
KL: Kowloon
NT: New Territories
`,
  ID: `
AC: Aceh
BA: Bali
BB: Bangka Belitung = Bangka–Belitung Islands
BT: Banten
BE: Bengkulu
GO: Gorontalo
JK: Jakarta
JA: Jambi
JB: Jawa Barat = West Java
JT: Jawa Tengah = Central Java
JI: Jawa Timur = East Java
KB: Kalimantan Barat = West Kalimantan
KS: Kalimantan Selatan = South Kalimantan
KT: Kalimantan Tengah = Central Kalimantan
KI: Kalimantan Timur = East Kalimantan
KU: Kalimantan Utara = North Kalimantan
KR: Kepulauan Riau = Riau Islands
LA: Lampung
MA: Maluku
MU: Maluku Utara = North Maluku
SU: North Sumatra
NB: Nusa Tenggara Barat = West Nusa Tenggara
NT: Nusa Tenggara Timur = East Nusa Tenggara
PA: Papua
PB: Papua Barat = West Papua
RI: Riau
SS: South Sumatra
SR: Sulawesi Barat = West Sulawesi
SN: Sulawesi Selatan = South Sulawesi
ST: Sulawesi Tengah = Central Sulawesi
SG: Sulawesi Tenggara = Southeast Sulawesi
SA: Sulawesi Utara = North Sulawesi
SB: West Sumatra
YO: Yogyakarta
`,
  IE: `
CW: Carlow
CN: Cavan
CE: Clare
CO: Cork
DL: Donegal
D: Dublin
G: Galway
KY: Kerry
KE: Kildare
KK: Kilkenny
LS: Laois
LM: Leitrim
LK: Limerick
LD: Longford
LH: Louth
MO: Mayo
MH: Meath
MN: Monaghan
OY: Offaly
RN: Roscommon
SO: Sligo
TA: Tipperary
WD: Waterford
WH: Westmeath
WX: Wexford
WW: Wicklow
`,
  IN: `
AN: Andaman and Nicobar Islands
AP: Andhra Pradesh
AR: Arunachal Pradesh
AS: Assam
BR: Bihar
CH: Chandigarh
CG: Chhattisgarh
DN: Dadra and Nagar Haveli
DD: Daman and Diu
DL: Delhi
GA: Goa
GJ: Gujarat
HR: Haryana
HP: Himachal Pradesh
JK: Jammu and Kashmir
JH: Jharkhand
KA: Karnataka
KL: Kerala
LA: Ladakh
LD: Lakshadweep
MP: Madhya Pradesh
MH: Maharashtra
MN: Manipur
ML: Meghalaya
MZ: Mizoram
NL: Nagaland
OR: Odisha
PY: Puducherry
PB: Punjab
RJ: Rajasthan
SK: Sikkim
TN: Tamil Nadu
TS: Telangana
TR: Tripura
UP: Uttar Pradesh
UK: Uttarakhand
WB: West Bengal
`,
  IT: `
AG: Agrigento
AL: Alessandria
AN: Ancona
AO: Aosta
AR: Arezzo
AP: Ascoli Piceno
AT: Asti
AV: Avellino
BA: Bari
BT: Barletta-Andria-Trani
BL: Belluno
BN: Benevento
BG: Bergamo
BI: Biella
BO: Bologna
BZ: Bolzano = South Tyrol
BS: Brescia
BR: Brindisi
CA: Cagliari
CL: Caltanissetta
CB: Campobasso
CI: Carbonia-Iglesias
CE: Caserta
CT: Catania
CZ: Catanzaro
CH: Chieti
CO: Como
CS: Cosenza
CR: Cremona
KR: Crotone
CN: Cuneo
EN: Enna
FM: Fermo
FE: Ferrara
FI: Firenze = Florence
FG: Foggia
FC: Forlì-Cesena
FR: Frosinone
GE: Genova = Genoa
GO: Gorizia
GR: Grosseto
IM: Imperia
IS: Isernia
AQ: L'Aquila = L’Aquila
SP: La Spezia
LT: Latina
LE: Lecce
LC: Lecco
LI: Livorno
LO: Lodi
LU: Lucca
MC: Macerata
MN: Mantova = Mantua
MS: Massa-Carrara = Massa and Carrara
MT: Matera
VS: Medio Campidano
ME: Messina
MI: Milano = Milan
MO: Modena
MB: Monza e Brianza = Monza and Brianza
NA: Napoli = Naples
NO: Novara
NU: Nuoro
OG: Ogliastra
OT: Olbia-Tempio
OR: Oristano
PD: Padova = Padua
PA: Palermo
PR: Parma
PV: Pavia
PG: Perugia
PU: Pesaro e Urbino = Pesaro and Urbino
PE: Pescara
PC: Piacenza
PI: Pisa
PT: Pistoia
PN: Pordenone
PZ: Potenza
PO: Prato
RG: Ragusa
RA: Ravenna
RC: Reggio Calabria
RE: Reggio Emilia
RI: Rieti
RN: Rimini
RM: Roma = Rome
RO: Rovigo
SA: Salerno
SS: Sassari
SV: Savona
SI: Siena
SR: Siracusa = Syracuse
SO: Sondrio
TA: Taranto
TE: Teramo
TR: Terni
TO: Torino = Turin
TP: Trapani
TN: Trento = Trentino
TV: Treviso
TS: Trieste
UD: Udine
VA: Varese
VE: Venezia = Venice
VB: Verbano-Cusio-Ossola
VC: Vercelli
VR: Verona
VV: Vibo Valentia
VI: Vicenza
VT: Viterbo
`,
  JP: `
JP-01: Hokkaidō = Hokkaido | 北海道
JP-02: Aomori | 青森県
JP-03: Iwate | 岩手県
JP-04: Miyagi | 宮城県
JP-05: Akita | 秋田県
JP-06: Yamagata | 山形県
JP-07: Fukushima | 福島県
JP-08: Ibaraki | 茨城県
JP-09: Tochigi | 栃木県
JP-10: Gunma | 群馬県
JP-11: Saitama | 埼玉県
JP-12: Chiba | 千葉県
JP-13: Tōkyō = Tokyo | 東京都
JP-14: Kanagawa | 神奈川県
JP-15: Niigata | 新潟県
JP-16: Toyama | 富山県
JP-17: Ishikawa | 石川県
JP-18: Fukui | 福井県
JP-19: Yamanashi | 山梨県
JP-20: Nagano | 長野県
JP-21: Gifu | 岐阜県
JP-22: Shizuoka | 静岡県
JP-23: Aichi | 愛知県
JP-24: Mie | 三重県
JP-25: Shiga | 滋賀県
JP-26: Kyōto = Kyoto | 京都府
JP-27: Ōsaka = Osaka | 大阪府
JP-28: Hyōgo = Hyogo | 兵庫県
JP-29: Nara | 奈良県
JP-30: Wakayama | 和歌山県
JP-31: Tottori | 鳥取県
JP-32: Shimane | 島根県
JP-33: Okayama | 岡山県
JP-34: Hiroshima | 広島県
JP-35: Yamaguchi | 山口県
JP-36: Tokushima | 徳島県
JP-37: Kagawa | 香川県
JP-38: Ehime | 愛媛県
JP-39: Kōchi = Kochi | 高知県
JP-40: Fukuoka | 福岡県
JP-41: Saga | 佐賀県
JP-42: Nagasaki | 長崎県
JP-43: Kumamoto | 熊本県
JP-44: Ōita = Oita | 大分県
JP-45: Miyazaki | 宮崎県
JP-46: Kagoshima | 鹿児島県
JP-47: Okinawa | 沖縄県
`,
  KR: `
KR-26: Busan
KR-43: Chungbuk = North Chungcheong
KR-44: Chungnam = South Chungcheong
KR-27: Daegu
KR-30: Daejeon
KR-42: Gangwon
KR-29: Gwangju = Gwangju City
KR-47: Gyeongbuk = North Gyeongsang
KR-41: Gyeonggi
KR-48: Gyeongnam = South Gyeongsang
KR-28: Incheon
KR-49: Jeju
KR-45: Jeonbuk = North Jeolla
KR-46: Jeonnam = South Jeolla
KR-50: Sejong
KR-11: Seoul
KR-31: Ulsan
`,
  MX: `
AGS: Aguascalientes
BC: Baja California
BCS: Baja California Sur
CAMP: Campeche
CHIS: Chiapas
CHIH: Chihuahua
DF: Ciudad de México = Ciudad de Mexico
COAH: Coahuila
COL: Colima
DGO: Durango
GTO: Guanajuato
GRO: Guerrero
HGO: Hidalgo
JAL: Jalisco
MEX: México = Mexico State
MICH: Michoacán
MOR: Morelos
NAY: Nayarit
NL: Nuevo León
OAX: Oaxaca
PUE: Puebla
QRO: Querétaro
Q ROO: Quintana Roo
SLP: San Luis Potosí
SIN: Sinaloa
SON: Sonora
TAB: Tabasco
TAMPS: Tamaulipas
TLAX: Tlaxcala
VER: Veracruz
YUC: Yucatán
ZAC: Zacatecas
`,
  MY: `
JHR: Johor
KDH: Kedah
KTN: Kelantan
KUL: Kuala Lumpur
LBN: Labuan
MLK: Melaka = Malacca
NSN: Negeri Sembilan
PHG: Pahang
PNG: Penang
PRK: Perak
PLS: Perlis
PJY: Putrajaya
SBH: Sabah
SWK: Sarawak
SGR: Selangor
TRG: Terengganu
`,
  NG: `
AB: Abia
FC: Abuja Federal Capital Territory = Federal Capital Territory
AD: Adamawa
AK: Akwa Ibom
AN: Anambra
BA: Bauchi
BY: Bayelsa
BE: Benue
BO: Borno
CR: Cross River
DE: Delta
EB: Ebonyi
ED: Edo
EK: Ekiti
EN: Enugu
GO: Gombe
IM: Imo
JI: Jigawa
KD: Kaduna
KN: Kano
KT: Katsina
KE: Kebbi
KO: Kogi
KW: Kwara
LA: Lagos
NA: Nasarawa
NI: Niger
OG: Ogun
ON: Ondo
OS: Osun
OY: Oyo
PL: Plateau
RI: Rivers
SO: Sokoto
TA: Taraba
YO: Yobe
ZA: Zamfara
`,
  NZ: `
AUK: Auckland
BOP: Bay of Plenty
CAN: Canterbury
CIT: Chatham Islands
GIS: Gisborne
HKB: Hawke's Bay = Hawke’s Bay
MWT: Manawatu-Wanganui
MBH: Marlborough
NSN: Nelson
NTL: Northland
OTA: Otago
STL: Southland
TKI: Taranaki
TAS: Tasman
WKO: Waikato
WGN: Wellington
WTC: West Coast
`,
  PA: `
PA-1: Bocas del Toro
PA-4: Chiriquí
PA-2: Coclé
PA-3: Colón
PA-5: Darién
PA-EM: Emberá
PA-6: Herrera
PA-KY: Kuna Yala = Guna Yala
PA-7: Los Santos
PA-NB: Ngöbe-Buglé
PA-8: Panamá
PA-10: Panamá Oeste = West Panamá
PA-9: Veraguas
`,
  PE: `
PE-AMA: Amazonas
PE-ANC: Ancash
PE-APU: Apurímac
PE-ARE: Arequipa
PE-AYA: Ayacucho
PE-CAJ: Cajamarca
PE-CAL: Callao = El Callao
PE-CUS: Cusco
PE-HUV: Huancavelica
PE-HUC: Huánuco
PE-ICA: Ica
PE-JUN: Junín
PE-LAL: La Libertad
PE-LAM: Lambayeque
PE-LIM: Lima (departamento) = Lima Region
PE-LMA: Lima (provincia) = Lima
PE-LOR: Loreto
PE-MDD: Madre de Dios
PE-MOQ: Moquegua
PE-PAS: Pasco
PE-PIU: Piura
PE-PUN: Puno
PE-SAM: San Martín
PE-TAC: Tacna
PE-TUM: Tumbes
PE-UCA: Ucayali
`,
  PH: `
PH-ABR: Abra
PH-AGN: Agusan del Norte
PH-AGS: Agusan del Sur
PH-AKL: Aklan
PH-ALB: Albay
PH-ANT: Antique
PH-APA: Apayao
PH-AUR: Aurora
PH-BAS: Basilan
PH-BAN: Bataan
PH-BTN: Batanes
PH-BTG: Batangas
PH-BEN: Benguet
PH-BIL: Biliran
PH-BOH: Bohol
PH-BUK: Bukidnon
PH-BUL: Bulacan
PH-CAG: Cagayan
PH-CAN: Camarines Norte
PH-CAS: Camarines Sur
PH-CAM: Camiguin
PH-CAP: Capiz
PH-CAT: Catanduanes
PH-CAV: Cavite
PH-CEB: Cebu
PH-NCO: Cotabato
PH-DVO: Davao Occidental
PH-DAO: Davao Oriental
PH-COM: Davao de Oro = Compostela Valley
PH-DAV: Davao del Norte
PH-DAS: Davao del Sur
PH-DIN: Dinagat Islands
PH-EAS: Eastern Samar
PH-GUI: Guimaras
PH-IFU: Ifugao
PH-ILN: Ilocos Norte
PH-ILS: Ilocos Sur
PH-ILI: Iloilo
PH-ISA: Isabela
PH-KAL: Kalinga
PH-LUN: La Union
PH-LAG: Laguna
PH-LAN: Lanao del Norte
PH-LAS: Lanao del Sur
PH-LEY: Leyte
PH-MAG: Maguindanao
PH-MAD: Marinduque
PH-MAS: Masbate
PH-00: Metro Manila
PH-MSC: Misamis Occidental
PH-MSR: Misamis Oriental
PH-MOU: Mountain
PH-NEC: Negros Occidental
PH-NER: Negros Oriental
PH-NSA: Northern Samar
PH-NUE: Nueva Ecija
PH-NUV: Nueva Vizcaya
PH-MDC: Occidental Mindoro
PH-MDR: Oriental Mindoro
PH-PLW: Palawan
PH-PAM: Pampanga
PH-PAN: Pangasinan
PH-QUE: Quezon
PH-QUI: Quirino
PH-RIZ: Rizal
PH-ROM: Romblon
PH-WSA: Samar
PH-SAR: Sarangani
PH-SIG: Siquijor
PH-SOR: Sorsogon
PH-SCO: South Cotabato
PH-SLE: Southern Leyte
PH-SUK: Sultan Kudarat
PH-SLU: Sulu
PH-SUN: Surigao del Norte
PH-SUR: Surigao del Sur
PH-TAR: Tarlac
PH-TAW: Tawi-Tawi
PH-ZMB: Zambales
PH-ZSI: Zamboanga Sibugay
PH-ZAN: Zamboanga del Norte
PH-ZAS: Zamboanga del Sur
`,
  PT: `
PT-20: Açores = Azores
PT-01: Aveiro
PT-02: Beja
PT-03: Braga
PT-04: Bragança
PT-05: Castelo Branco
PT-06: Coimbra
PT-07: Évora
PT-08: Faro
PT-09: Guarda
PT-10: Leiria
PT-11: Lisboa = Lisbon
PT-30: Madeira
PT-12: Portalegre
PT-13: Porto
PT-14: Santarém
PT-15: Setúbal
PT-16: Viana do Castelo
PT-17: Vila Real
PT-18: Viseu
`,
  RO: `
AB: Alba
AR: Arad
AG: Argeș | Arge?
BC: Bacău
BH: Bihor
BN: Bistriţa-Năsăud
BT: Botoşani
BR: Brăila
BV: Braşov
B: București = Bucharest | Bucharest
BZ: Buzău
CS: Caraș-Severin
CJ: Cluj
CT: Constanța
CV: Covasna
CL: Călărași
DJ: Dolj
DB: Dâmbovița
GL: Galați
GR: Giurgiu
GJ: Gorj
HR: Harghita
HD: Hunedoara
IL: Ialomița
IS: Iași
IF: Ilfov
MM: Maramureş
MH: Mehedinți
MS: Mureş
NT: Neamţ
OT: Olt
PH: Prahova
SJ: Sălaj
SM: Satu Mare
SB: Sibiu
SV: Suceava
TR: Teleorman
TM: Timiș
TL: Tulcea
VL: Vâlcea
VS: Vaslui
VN: Vrancea
`,
  RU: `
ALT: Altai Krai
AL: Altai Republic = Altai
AMU: Amur Oblast = Amur
ARK: Arkhangelsk Oblast = Arkhangelsk
AST: Astrakhan Oblast = Astrakhan
BEL: Belgorod Oblast = Belgorod
BRY: Bryansk Oblast = Bryansk
CE: Chechen Republic = Chechen
CHE: Chelyabinsk Oblast = Chelyabinsk
CHU: Chukotka Autonomous Okrug = Chukotka Okrug
CU: Chuvash Republic = Chuvash
IRK: Irkutsk Oblast = Irkutsk
IVA: Ivanovo Oblast = Ivanovo
YEV: Jewish Autonomous Oblast = Jewish
KB: Kabardino-Balkarian Republic = Kabardino-Balkar
KGD: Kaliningrad Oblast = Kaliningrad
KLU: Kaluga Oblast = Kaluga
KAM: Kamchatka Krai
KC: Karachay-Cherkess Republic = Karachay-Cherkess
KEM: Kemerovo Oblast = Kemerovo
KHA: Khabarovsk Krai
KHM: Khanty-Mansi Autonomous Okrug = Khanty-Mansi
KIR: Kirov Oblast = Kirov
KO: Komi Republic = Komi
KOS: Kostroma Oblast = Kostroma
KDA: Krasnodar Krai
KYA: Krasnoyarsk Krai
KGN: Kurgan Oblast = Kurgan
KRS: Kursk Oblast = Kursk
LEN: Leningrad Oblast = Leningrad
LIP: Lipetsk Oblast = Lipetsk
MAG: Magadan Oblast = Magadan
ME: Mari El Republic = Mari El
MOW: Moscow
MOS: Moscow Oblast = Moscow Province
MUR: Murmansk Oblast = Murmansk
NIZ: Nizhny Novgorod Oblast = Nizhny Novgorod
NGR: Novgorod Oblast = Novgorod
NVS: Novosibirsk Oblast = Novosibirsk
OMS: Omsk Oblast = Omsk
ORE: Orenburg Oblast = Orenburg
ORL: Oryol Oblast = Oryol
PNZ: Penza Oblast = Penza
PER: Perm Krai
PRI: Primorsky Krai
PSK: Pskov Oblast = Pskov
AD: Republic of Adygeya = Adygea
BA: Republic of Bashkortostan = Bashkortostan
BU: Republic of Buryatia = Buryat
DA: Republic of Dagestan = Dagestan
IN: Republic of Ingushetia = Ingushetia
KL: Republic of Kalmykia = Kalmykia
KR: Republic of Karelia = Karelia
KK: Republic of Khakassia = Khakassia
MO: Republic of Mordovia = Mordovia
SE: Republic of North Ossetia-Alania = North Ossetia-Alania
TA: Republic of Tatarstan = Tatarstan
ROS: Rostov Oblast = Rostov
RYA: Ryazan Oblast = Ryazan
SPE: Saint Petersburg
SA: Sakha Republic (Yakutia) = Sakha
SAK: Sakhalin Oblast = Sakhalin
SAM: Samara Oblast = Samara
SAR: Saratov Oblast = Saratov
SMO: Smolensk Oblast = Smolensk
STA: Stavropol Krai
SVE: Sverdlovsk Oblast = Sverdlovsk
TAM: Tambov Oblast = Tambov
TOM: Tomsk Oblast = Tomsk
TUL: Tula Oblast = Tula
TVE: Tver Oblast = Tver
TYU: Tyumen Oblast = Tyumen
TY: Tyva Republic = Tuva
UD: Udmurtia = Udmurt
ULY: Ulyanovsk Oblast = Ulyanovsk
VLA: Vladimir Oblast = Vladimir
VGG: Volgograd Oblast = Volgograd
VLG: Vologda Oblast = Vologda
VOR: Voronezh Oblast = Voronezh
YAN: Yamalo-Nenets Autonomous Okrug = Yamalo-Nenets Okrug
YAR: Yaroslavl Oblast = Yaroslavl
ZAB: Zabaykalsky Krai
`,
  SV: `
SV-AH: Ahuachapán
SV-CA: Cabañas
SV-CH: Chalatenango
SV-CU: Cuscatlán
SV-LI: La Libertad
SV-PA: La Paz
SV-UN: La Unión
SV-MO: Morazán
SV-SM: San Miguel
SV-SS: San Salvador
SV-SA: Santa Ana
SV-SV: San Vicente
SV-SO: Sonsonate
SV-US: Usulután
`,
  TH: `
TH-37: Amnat Charoen
TH-15: Ang Thong
TH-10: Bangkok
TH-38: Bueng Kan
TH-31: Buri Ram
TH-24: Chachoengsao
TH-18: Chai Nat
TH-36: Chaiyaphum
TH-22: Chanthaburi
TH-50: Chiang Mai
TH-57: Chiang Rai
TH-20: Chon Buri
TH-86: Chumphon
TH-46: Kalasin
TH-62: Kamphaeng Phet
TH-71: Kanchanaburi
TH-40: Khon Kaen
TH-81: Krabi
TH-52: Lampang
TH-51: Lamphun
TH-42: Loei
TH-16: Lopburi
TH-58: Mae Hong Son
TH-44: Maha Sarakham
TH-49: Mukdahan
TH-26: Nakhon Nayok
TH-73: Nakhon Pathom
TH-48: Nakhon Phanom
TH-30: Nakhon Ratchasima
TH-60: Nakhon Sawan
TH-80: Nakhon Si Thammarat
TH-55: Nan
TH-96: Narathiwat
TH-39: Nong Bua Lam Phu
TH-43: Nong Khai
TH-12: Nonthaburi
TH-13: Pathum Thani
TH-94: Pattani
TH-S: Pattaya
TH-82: Phang Nga
TH-93: Phatthalung
TH-56: Phayao
TH-67: Phetchabun
TH-76: Phetchaburi
TH-66: Phichit
TH-65: Phitsanulok
TH-14: Phra Nakhon Si Ayutthaya
TH-54: Phrae
TH-83: Phuket
TH-25: Prachin Buri
TH-77: Prachuap Khiri Khan
TH-85: Ranong
TH-70: Ratchaburi
TH-21: Rayong
TH-45: Roi Et
TH-27: Sa Kaeo
TH-47: Sakon Nakhon
TH-11: Samut Prakan
TH-74: Samut Sakhon
TH-75: Samut Songkhram
TH-19: Saraburi
TH-91: Satun
TH-17: Sing Buri
TH-33: Si Sa Ket
TH-90: Songkhla
TH-64: Sukhothai
TH-72: Suphanburi
TH-84: Surat Thani
TH-32: Surin
TH-63: Tak
TH-92: Trang
TH-23: Trat
TH-34: Ubon Ratchathani
TH-41: Udon Thani
TH-61: Uthai Thani
TH-53: Uttaradit
TH-95: Yala
TH-35: Yasothon
`,
  US: `
AL: Alabama
AK: Alaska
AS: American Samoa
AZ: Arizona
AR: Arkansas
CA: California
CO: Colorado
CT: Connecticut
DE: Delaware
DC: District of Columbia = Washington DC
FM: Federated States of Micronesia = Micronesia
FL: Florida
GA: Georgia
GU: Guam
HI: Hawaii
ID: Idaho
IL: Illinois
IN: Indiana
IA: Iowa
KS: Kansas
KY: Kentucky
LA: Louisiana
ME: Maine
MH: Marshall Islands
MD: Maryland
MA: Massachusetts
MI: Michigan
MN: Minnesota
MS: Mississippi
MO: Missouri
MT: Montana
NE: Nebraska
NV: Nevada
NH: New Hampshire
NJ: New Jersey
NM: New Mexico
NY: New York
NC: North Carolina
ND: North Dakota
MP: Northern Mariana Islands
OH: Ohio
OK: Oklahoma
OR: Oregon
PW: Palau
PA: Pennsylvania
PR: Puerto Rico
RI: Rhode Island
SC: South Carolina
SD: South Dakota
TN: Tennessee
TX: Texas
UT: Utah
VT: Vermont
VI: Virgin Islands = U.S. Virgin Islands
VA: Virginia
WA: Washington
WV: West Virginia
WI: Wisconsin
WY: Wyoming
AA: Armed Forces Americas
AE: Armed Forces Europe
AP: Armed Forces Pacific
`,
  ZA: `
EC: Eastern Cape
FS: Free State
GT: Gauteng
NL: KwaZulu-Natal
LP: Limpopo
MP: Mpumalanga
NW: North West
NC: Northern Cape
WC: Western Cape
`,
};

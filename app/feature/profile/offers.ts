/** As a trainer's profile names them. Trainers read the organisation first. */
export const defaultCertificates = (
  [
    ['(ACE) Certified Personal Trainer', 'Certified Personal Trainer (ACE)'],
    ['(ACE) Group Fitness Instructor', 'Group Fitness Instructor (ACE)'],
    ['(ACE) Health Coach', 'Health Coach (ACE)'],
    ['(ACE) Medical Exercise Specialist', 'Medical Exercise Specialist (ACE)'],
    ['(NASM) Certified Personal Trainer', 'Certified Personal Trainer (NASM)'],
    ['(ISSA) Fitness Nutrition', 'Fitness Nutrition (ISSA)'],
    ['(ISSA) Exercise Therapy Certification', 'Exercise Therapy Certification (ISSA)'],
    ['(ISSA) Strength and Conditioning Certification', 'Strength and Conditioning Certification (ISSA)'],
    ['(ACSM) Certified Personal Trainer', 'Certified Personal Trainer (ACSM)'],
    ['(ACSM) Certified Group Exercise Instructor', 'Certified Group Exercise Instructor (ACSM)'],
    ['(ACSM) Certified Exercise Physiologist', 'Certified Exercise Physiologist (ACSM)'],
    ['(NSCA) Certified Strength and Conditioning Specialist', 'Certified Strength and Conditioning Specialist (NSCA)'],
    ['(NSCA) Certified Special Population Specialist', 'Certified Special Population Specialist (NSCA)'],
    ['(NSCA) Certified Personal Trainer', 'NSCA-Certified Personal Trainer (NSCA)'],
    ['(NFPT) Certified Personal Trainer', 'Certified Personal Trainer (NFPT)'],
    ['CanFitPro - Personal Trainer Specialist', 'CanFitPro - Personal Trainer Specialist'],
    ['CanFitpro - Certified Sport Conditioning Specialist', 'CanFitpro - Certified Sport Conditioning Specialist'],
    ['(CPTN) Certified Personal Trainer (CPTN-CPT)', 'Certified Personal Trainer (CPTN-CPT) (CPTN)'],
    ['(CSEP) Certified Personal Trainer', 'Certified Personal Trainer (CSEP)'],
    ['(CSEP) Certified Exercise Physiologists', 'Certified Exercise Physiologists (CSEP)'],
    ['(Australia) Level 1 - Certificate III in Fitness', 'Level 1 - Certificate III in Fitness (Australia)'],
    ['(Australia) Level 2 - Certificate IV in Fitness', 'Level 2 - Certificate IV in Fitness (Australia)'],
    ['(Australia) Level 3 - Diploma of Fitness', 'Level 3 - Diploma of Fitness (Australia)'],
    ['(UK) Level 2 Gym Instructor', 'Level 2 Gym Instructor (UK)'],
    [
      '(UK) Level 2 Fitness Instructing – Gym Based Exercises',
      'Level 2 Fitness Instructing – Gym Based Exercises (UK)',
    ],
    ['(UK) Level 3 Personal Training Certificate', 'Level 3 Personal Training Certificate (UK)'],
    ['FMS Level 1', 'FMS Level 1'],
    ['FMS Level 2', 'FMS Level 2'],
    ['CrossFit Level 1 Certification', 'CrossFit Level 1 Certification'],
    ['TRX Certified', 'TRX Certified'],
  ] as const
).map(([displayName, name]) => ({ displayName, name }));

/** What trainers offer. The profile holds the ids, which count from 1. */
export const services = [
  'Private Personal Training',
  'Online Personal Training',
  'Group Bootcamps',
  'Online Group Bootcamps',
  'Partner Training',
  'Yoga',
  'Pilates',
  'Crossfit',
  'Improving General Fitness',
  'Muscle and Strength Gain',
  'Improving Flexibility',
  'Rehabilitation',
  "Women's Fitness",
  'Nutrition and Meal Plans',
  'Functional and Core Training',
  'Bodybuilding and Competing',
  'Weight Loss',
  'Endurance Training',
  'Cardiac Rehabiliation',
  'Physiotherapy',
  'Group Training',
  'Bootcamp',
  'Pre and Post Natal Training',
].map((name, i) => ({ id: i + 1, name }));

const POPULAR = 8;

export const serviceSections = [
  { title: 'MOST POPULAR', data: services.slice(0, POPULAR) },
  { title: '', data: services.slice(POPULAR) },
];

/** The well-known certificates, then those that the trainer added by name. */
export function listCertificates(own: readonly string[] = []) {
  const isKnown = (name: string) => defaultCertificates.some((certificate) => certificate.name === name);
  return [
    ...defaultCertificates.map((certificate) => ({ ...certificate, isSelected: own.includes(certificate.name) })),
    ...[...new Set(own)]
      .filter((name) => !isKnown(name))
      .map((name) => ({ displayName: name, name, isSelected: true })),
  ];
}

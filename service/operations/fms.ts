import type { Call, Operations } from '../call';
import { scoreOf, totalScore, type FmsAssessment, type FmsTest } from '../data/health';
import { choice, day, itemStatus, number, records } from '../fields';
import { fromUnit, toUnit } from '../units';

/** Reached lengths are the only results with a unit. */
function convertTest({ units }: Call, test: FmsTest, change: typeof toUnit): FmsTest {
  if (test.type !== 'forwardReach') return test;
  const side = (value: FmsTest['leftScore']) =>
    value === undefined || value === null || value === '' ? value : change(Number(value), units.unitBodystats);
  return { ...test, leftScore: side(test.leftScore), rightScore: side(test.rightScore) };
}

export const assessmentRow = (call: Call, assessment: FmsAssessment) => ({
  ...assessment,
  score: totalScore(assessment),
  exercises: assessment.exercises.map((test) => ({ ...convertTest(call, test, toUnit), score: scoreOf(test) })),
});

export const fmsOperations: Operations = {
  'fms/get': (call) => assessmentRow(call, call.data.health.assessments.get(number(call.body, 'id'))),
  'fms/getList': (call) => {
    const { data, body } = call;
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    return {
      fms: data.health.assessments.rows
        .filter(({ userID, date }) => userID === number(body, 'userid') && date >= startDate && date <= endDate)
        .map((assessment) => assessmentRow(call, assessment)),
    };
  },
  'fms/add': ({ data, body }) => {
    const userID = number(body, 'userid');
    const type = (data.account(userID)?.profile.settings.fmsType ?? 'full') as FmsAssessment['type'];
    const { id } = data.health.assessments.add({
      userID,
      date: day(body, 'date'),
      status: 'scheduled',
      type,
      exercises: [],
    });
    return { code: 0, id };
  },
  'fms/set': (call) => {
    const { data, body } = call;
    const assessment = data.health.assessments.get(number(body, 'id'));
    assessment.date = day(body, 'date', assessment.date);
    assessment.status = itemStatus(body, 'status', assessment.status);
    assessment.type = choice('full', 'modified')(body, 'type', assessment.type);
    const tests = records(body, 'exercises', null) as unknown as FmsTest[] | null;
    if (tests) assessment.exercises = tests.map((test) => convertTest(call, test, fromUnit));
    return { code: 0, id: assessment.id };
  },
  'fms/delete': ({ data, body }) => {
    data.health.assessments.remove(number(body, 'id'));
    return { code: 0 };
  },
};

/** One test of an assessment. */
export interface FmsTestResult {
  type: string;
  /** Of a test with one side, its only value. */
  leftScore?: number | string | null;
  rightScore?: number | string | null;
  /** Worked out by the service. */
  score?: number | null;
  notes?: string | null;
}

/** How a client moved in a fixed set of tests. */
export interface FmsAssessment {
  id: number;
  userID: number;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked';
  type: 'full' | 'modified';
  /** Worked out by the service once there are results. */
  score?: number | null;
  exercises: FmsTestResult[];
}

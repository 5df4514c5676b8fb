#pragma once

// Least form: the older logic never runs, so nothing is reported of it.
class EndlessAnalytics {
 public:
  static void OldEndlessModeLost(bool /*atGameEnd*/) {}
};

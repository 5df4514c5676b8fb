/*
 * Plain records for the figures of a session, with one block of counters for each mode. They do no
 * counting themselves: whoever fills them must keep the numbers consistent.
 */
#pragma once
#include "runtime/calendar/Calendar.h"
#include "runtime/text/Format.h"

namespace Model::AnalyticsData {

// How one mode was played in a session.
struct SessionAnalyticModeData {
  int modeTime = 0, modeStartCount = 0, modeWinCount = 0, modeLoseCount = 0;

  // The order of the fields is fixed: 120, 3, 2 and 1 give "120|3|2|1".
  std::string ToString() const {
    return FormatFixed("{0}|{1}|{2}|{3}", modeTime, modeStartCount, modeWinCount, modeLoseCount);
  }
};

// The figures of one session.
struct SessionAnalyticData {
  // The end copies the start instead of reading the clock again, so a new record spans exactly
  // zero.
  DateTime startTime = Calendar::Now(), endTime = startTime;
  int sessionTime = 0;
  int levelUpdateVersion = 0;
  bool firstLevelSetted = false;
  float firstLevelAccuracy = 0, lastLevelAccuracy = 0;
  bool firstLevelTapSetted = false;
  float firstLevelTapCount = 0, lastLevelTapCount = 0;
  SessionAnalyticModeData simpleModeData, bonusModeData, secretModeData, singleModeData, multiplayerModeData;
};

}  // namespace Model::AnalyticsData

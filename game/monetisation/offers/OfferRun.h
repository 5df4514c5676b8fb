#pragma once
#include <string>

#include "runtime/calendar/DateTime.h"

namespace Logic::IAP {

// Which offer of a list runs, and since when: what a countdown needs to go on after a restart.
class OfferRun {
 public:
  static constexpr int none = 999;

  OfferRun(std::string dateKey, std::string indexKey) : dateKey(std::move(dateKey)), indexKey(std::move(indexKey)) {}

  // Writes what is missing. Without a date, or with an index beyond the list, there is no run.
  void Read(int offerCount);
  void Begin(int offerIndex);
  void Forget() { Begin(none); }
  void SetIndex(int offerIndex);
  void SetStartDate(DateTime date);
  void ImportIndex(int offerIndex, int offerCount);

  bool Exists() const { return index != none; }
  int Index() const { return index; }
  DateTime StartDate() const { return startDate; }

  // A date of a saved game. One that can't be read is complained of.
  static DateTime ImportedDate(const std::string& stored, DateTime otherwise, const std::string& complaint);

 private:
  std::string dateKey, indexKey;
  DateTime startDate;
  int index = none;
};

}  // namespace Logic::IAP

/*
 * Keeps the index and start date of one run in step with storage: each setter changes the field
 * and writes it at once. Read restores both, or writes an empty run when no date can be read.
 */
#include "game/monetisation/offers/OfferRun.h"

#include "game/monetisation/GameMessages.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"

namespace Logic::IAP {

void OfferRun::Read(int offerCount) {
  std::optional<DateTime> saved = DateTime::FromStored(Saved::GetText(dateKey));
  if (!saved) return Forget();
  Calendar::BringBack(*saved);
  // Written back because BringBack may have changed the date.
  SetStartDate(*saved);
  ImportIndex(Saved::GetInt(indexKey, none), offerCount);
}

void OfferRun::Begin(int offerIndex) {
  SetIndex(offerIndex);
  SetStartDate(Calendar::Now());
}

void OfferRun::SetIndex(int offerIndex) {
  index = offerIndex;
  Saved::SetInt(indexKey, index);
}

void OfferRun::SetStartDate(DateTime date) {
  startDate = date;
  Saved::SetText(dateKey, date.ToStored());
}

void OfferRun::ImportIndex(int offerIndex, int offerCount) {
  // With 3 offers, 0 to 2 are kept, while -1 or 3 becomes none.
  SetIndex(offerIndex >= 0 && offerIndex < offerCount ? offerIndex : none);
}

DateTime OfferRun::ImportedDate(const std::string& stored, DateTime otherwise, const std::string& complaint) {
  std::optional<DateTime> date = DateTime::FromStored(stored);
  // An empty text falls back silently; only an unreadable one is reported.
  if (!date && !stored.empty()) GameMessages::SendMessage(complaint, false, false);
  return date.value_or(otherwise);
}

}  // namespace Logic::IAP

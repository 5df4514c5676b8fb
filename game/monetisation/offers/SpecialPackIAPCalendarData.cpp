#include "game/monetisation/offers/SpecialPackIAPCalendarData.h"

void Logic::IAP::SpecialPackIAPCalendarItem::Convert() {
  const auto& types = ValuesOf<::PurchaseType>();
  auto type = std::ranges::find_if(types, [this](::PurchaseType known) { return ToText(known) == purchaseType; });
  std::optional<DateTime> start = DateTime::Parse(startDate), end = DateTime::Parse(endDate);
  if (type == types.end() || !start || !end)
    throw std::invalid_argument("no pack and dates: " + purchaseType + ", " + startDate + ", " + endDate);
  PurchaseType = *type;
  StartDate = *start;
  EndDate = *end;
}

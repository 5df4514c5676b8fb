#include "game/data/records/PurchaseType.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/content/Asset.h"

namespace Logic::IAP {

// When one special pack is on sale: as it is written, and as Convert has read it.
struct SpecialPackIAPCalendarItem {
  std::string purchaseType, startDate, endDate;
  RECORD(purchaseType, startDate, endDate)

  ::PurchaseType PurchaseType = ::PurchaseType::PRODUCT_no_ads;
  DateTime StartDate, EndDate;

  void Convert();  // throws on what it can't read
};

// A document that schedules special packs.
struct SpecialPackIAPCalendarData {
  std::string lastUpdateDate;
  std::vector<SpecialPackIAPCalendarItem> items;
  RECORD(lastUpdateDate, items)

  int Count() const { return static_cast<int>(items.size()); }
  const SpecialPackIAPCalendarItem& Item(int index) const { return items.at(index); }
  void ConvertAll() {
    for (SpecialPackIAPCalendarItem& item : items) item.Convert();
  }
};

}  // namespace Logic::IAP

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

/*
 * Plays an advert service with cards in place of real adverts. Initialize empties the units,
 * Listen enters one with its callbacks, Load marks it ready, and Show uses that up to open a card.
 * Closing the card tells of the hiding and, as the "reward" setting has it, of the reward.
 * Callbacks go out through Answer, so the present manner shapes them too. A banner needs no
 * loading: its card is made on show and destroyed on hide.
 */
#include "runtime/platform/adverts/LocalAdverts.h"

#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Search.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

namespace {
LocalAdverts localAdverts;
}

AdvertService& AdvertService::Current() { return localAdverts; }

void LocalAdverts::Initialize(const std::string& userId, std::function<void()> initialized) {
  Note("initialize " + userId);
  units.clear();
  Tell(initialized);
}

void LocalAdverts::Listen(const std::string& unitId, AdFormat format, Callbacks callbacks) {
  units[unitId] = {format, std::move(callbacks)};
}

void LocalAdverts::Load(const std::string& unitId) {
  // Throws for a unit that was not entered with Listen first.
  Unit& unit = units.at(unitId);
  Note("load " + ToText(unit.format));
  if (Fails()) return Tell(unit.callbacks.loadFailed);
  Answer([this, unitId] {
    // Looked up anew, as Initialize may have emptied the units before a late answer comes.
    auto loading = units.find(unitId);
    if (loading == units.end()) return;
    loading->second.isReady = true;
    if (loading->second.callbacks.loaded) loading->second.callbacks.loaded();
  });
}

bool LocalAdverts::IsReady(const std::string& unitId) const {
  return units.contains(unitId) && units.at(unitId).isReady;
}

void LocalAdverts::Show(const std::string& unitId) {
  Unit& unit = units.at(unitId);
  Note("show " + ToText(unit.format));
  // The exchange stands first, so a showing that fails uses up the advert too.
  bool canShow = std::exchange(unit.isReady, false) && !Fails();
  Ref<StandInCard> card = canShow ? StandInCard::Show("Advert") : nullptr;
  if (!card) return Tell(unit.callbacks.displayFailed);
  // The card holds a copy of the unit, so its callbacks outlast another Initialize.
  card->onClosed = [this, unit](bool) { Close(unit); };
  Tell(unit.callbacks.displayed);
  PayRevenue(unitId);
}

bool LocalAdverts::Covers(Vector2 pixel) const {
  std::vector<Ref<Graphic>> hits = Touchables::At(pixel);
  return !hits.empty() && hits.front()->object.GetAbove<StandInCard>();
}

void LocalAdverts::Close(const Unit& unit) const {
  // An empty delay is neither 0 nor above it, so "never" brings no reward. "before" is 0 and tells
  // of it ahead of the close; "2" does so two seconds after.
  if (rewardDelay == 0) Tell(unit.callbacks.rewarded);
  Tell(unit.callbacks.hidden);
  if (rewardDelay > 0)
    CallAfter(static_cast<float>(*rewardDelay), Clock::Real, [this, unit] { Tell(unit.callbacks.rewarded); });
}

void LocalAdverts::CreateBanner(const std::string&, int width) {
  Note("create Banner");
  bannerWidth = width;
}

void LocalAdverts::ShowBanner(const std::string& unitId) {
  Note("show Banner");
  // Asking again while a banner lies there makes no second card.
  if (!fillsBanners || banner || !units.contains(unitId) || Fails()) return;
  banner = StandInCard::Show("Banner");
  if (!banner) return;
  banner->subject->rect.SetSize(Axis::Across, static_cast<float>(bannerWidth));
  PayRevenue(unitId);
}

void LocalAdverts::HideBanner(const std::string&) {
  Note("hide Banner");
  if (banner) Destroy(Ref<SceneObject>(banner->object));
  banner = nullptr;
}

bool LocalAdverts::Set(const std::string& setting, const std::string& value) {
  if (setting == "banner") {
    fillsBanners = value == "filled";
    return fillsBanners || value == "empty";
  }
  std::optional<double> delay = value == "before" ? 0 : ParseDecimal(value);
  if (setting != "reward" || (!delay && value != "never")) return false;
  rewardDelay = delay;
  return true;
}

void LocalAdverts::Tell(const std::function<void()>& callback) const {
  if (callback) Answer(callback);
}

void LocalAdverts::PayRevenue(const std::string& unitId) const {
  const Unit& unit = units.at(unitId);
  if (!unit.callbacks.revenuePaid) return;
  // Callback and facts are copied, as the answer may come when the unit is gone.
  Answer([pay = unit.callbacks.revenuePaid, info = AdInfo{unitId, ToText(unit.format), "Local", 0}] { pay(info); });
}

/*
 * Keeps the state of the offers for the campaign and for tank mode across scenes, and passes
 * static calls to the mode being played or to both. What is bought or blocked is a list of flags
 * that runs parallel to possibleOffers and is saved by index. StartUp loads these flags before it
 * builds the modes, whose first checks read them. Until the modes exist, calls that need one find
 * none and do nothing.
 */
#include "game/economy/offers/GoldOffersModule.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/economy/offers/GoldOfferModeData.h"
#include "game/meta/map/widgets/RewardedAdRewardsSettings.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr float offerRecheckDelay = 0.25f;

std::string BoughtKeyOf(int index) { return GoldOffersModule::OfferBoughtPP + std::to_string(index); }
}  // namespace

void GoldOffersModule::OnCreated() {
  // A second module destroys itself, so the offers and countdowns of the first go on.
  if (instance) return Destroy(Ref<Component>(this));
  instance = this;
  Scenes::Keep(object);
}

Routine GoldOffersModule::StartUp() {
  co_await Seconds(0.5f);
  RecheckAllItems();
  co_await NextFrame();
  modes.clear();
  for (LevelType mode : {LevelType::Simpl, LevelType::TankMode})
    modes.push_back(std::make_shared<GoldOfferModeData>(*this, mode));
  ForEachMode(&GoldOfferModeData::CheckIfBought);
  ForEachMode(&GoldOfferModeData::CheckLevelRequirements);
}

void GoldOffersModule::RecheckAllItems() {
  bought.clear();
  for (int index = 0; index < std::ssize(possibleOffers); index++) {
    if (!Saved::Has(BoughtKeyOf(index))) Saved::SetInt(BoughtKeyOf(index), 0);
    bought.push_back(Saved::GetInt(BoughtKeyOf(index)) == 1);
  }
}

bool GoldOffersModule::IsOfferBought(Ref<GoldOfferData> offer) const {
  int index = FirstIndexOf(possibleOffers, offer);
  // An offer that is not in the list, or whose flag is not loaded yet, counts as bought and so is
  // not offered.
  return !IsIndexOf(bought, index) || bought[index];
}

void GoldOffersModule::BlockItem(Ref<GoldOfferData> offer) {
  int index = FirstIndexOf(possibleOffers, offer);
  if (!IsIndexOf(bought, index)) return;
  bought[index] = true;
  Saved::SetInt(BoughtKeyOf(index), 1);
}

void GoldOffersModule::ForEachMode(void (GoldOfferModeData::*operation)()) {
  if (!instance) return;
  for (const auto& mode : instance->modes) std::invoke(operation, mode);
}

GoldOfferModeData* GoldOffersModule::CurrentMode() {
  if (!instance) return nullptr;
  auto found = std::ranges::find_if(instance->modes, &GoldOfferModeData::IsCurrent);
  return found == instance->modes.end() ? nullptr : found->get();
}

void GoldOffersModule::OfferTermFulfilled(OfferTermsType term) {
  if (GoldOfferModeData* mode = CurrentMode()) mode->TermFulfilled(term);
}

void GoldOffersModule::CleatTerms() { ForEachMode(&GoldOfferModeData::ClearTerms); }

void GoldOffersModule::CheckLevelStates() {
  if (!instance) return;
  // Calls that come within the delay replace each other, so one finished level reported twice
  // counts once towards the pause.
  instance->levelRecheck.Kill();
  instance->levelRecheck = CallAfter(offerRecheckDelay, Clock::Real, instance, [] {
    // Looked up when the delay is over, so it is the mode played then and not the one at the time
    // of the call.
    GoldOfferModeData* mode = CurrentMode();
    if (!mode) return;
    mode->CheckLevelRequirements();
    mode->CheckLevelsBetweenOffers();
  });
}

void GoldOffersModule::CheckPurchaseStates() {
  if (!instance) return;
  instance->purchaseRecheck.Kill();
  instance->purchaseRecheck =
      CallAfter(offerRecheckDelay, Clock::Real, instance, [] { ForEachMode(&GoldOfferModeData::CheckIfBought); });
}

void GoldOffersModule::LevelLost() {
  // A lost level counts towards the pause too, but the level requirements ask for wins, so they
  // are not checked again.
  if (GoldOfferModeData* mode = CurrentMode()) mode->CheckLevelsBetweenOffers();
}

void GoldOffersModule::CheckIfOfferWillBeShowed() { ForEachMode(&GoldOfferModeData::CheckForceShow); }

bool GoldOffersModule::ForceOfferToShow() { return LoadOffer().RequireForceShow; }

GoldOfferPropose GoldOffersModule::LoadOffer() {
  GoldOfferModeData* mode = CurrentMode();
  // Without a current mode the result has no Data and a Cost of 0, which callers have to expect.
  return mode ? mode->TargetPropose() : GoldOfferPropose();
}

void GoldOffersModule::OfferWindowOpened() { ForEachMode(&GoldOfferModeData::WindowOpened); }

void GoldOffersModule::OfferWindowClosed() { ForEachMode(&GoldOfferModeData::WindowClosed); }

bool GoldOffersModule::PurchaseOffer() {
  GoldOfferModeData* mode = CurrentMode();
  return mode && mode->TryPurchaseOffer();
}

int GoldOffersModule::GoldForOfferAd() { return RewardedAdRewardsSettings::Instance().SpecialOfferAd(); }

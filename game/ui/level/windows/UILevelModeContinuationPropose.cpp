/*
 * Offers to continue for an advert or for currency, with one of the two buttons showing at a time.
 * Initialize passes the terms on to Offer, and SetupButtons chooses the button anew whenever the
 * purse changes, an advert loads or one ends unanswered.
 */
#include "game/ui/level/windows/UILevelModeContinuationPropose.h"

#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/controls/Button.h"

void UILevelModeContinuationPropose::Initialize(Ref<LevelModeContinuationSettings> settings, bool allowAd,
                                                Action onApply, Action onDiscard) {
  if (!settings) throw std::invalid_argument("settings");
  // Must come before Offer, which calls SetupButtons, and that reads it.
  allowWatchAd = allowAd;
  Offer(settings->currency, settings->price, std::move(onApply), std::move(onDiscard));
}

void UILevelModeContinuationPropose::SetupButtons() {
  bool byAdvert = allowWatchAd && IsAdvertReady();
  applyByAd->object.SetActive(byAdvert);
  applyByCurrencyToggleable->object.SetActive(!byAdvert);
  AContinuationPropose::SetupButtons();
}

void UILevelModeContinuationPropose::ReportPurchase(Model::CurrencyType currency, int cost) {
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased("LevelContinue", "Continue", cost, currency);
}

void UILevelModeContinuationPropose::WatchAd() {
  // The reward skips TryBuy, so no currency is taken. While an advert runs, isWatching keeps
  // another tap from starting a second.
  if (TakesAnswers() && !isWatching) ShowAdvert([this] { ApplySoon(); });
}

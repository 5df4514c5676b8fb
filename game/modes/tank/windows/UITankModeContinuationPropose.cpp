/*
 * Offers to go on with a tank level at the price named by the settings, and tells the analytics
 * when the window has opened and when a purchase is reported. Initialize only hands the price and
 * both callbacks to the base class.
 */
#include "game/modes/tank/windows/UITankModeContinuationPropose.h"

#include "game/modes/tankworld/models/ITankModeContinueSettings.h"
#include "game/ui/level/windows/ending/LevelReports.h"

void UITankModeContinuationPropose::OnCreated() {
  AContinuationPropose::OnCreated();
  Opened.Add(Ref(this), [](IWindow&) { UICanvas::Window::LevelAnalytics::LevelContinue(); });
}

void UITankModeContinuationPropose::Initialize(
    const Logic::Global::GameMode::TankMode::ITankModeContinueSettings* settings, Action onApply, Action onDiscard) {
  // Checked before the price is read through the pointer; nothing is offered if it throws.
  if (!settings) throw std::invalid_argument("settings");
  Offer(settings->Currency(), settings->Cost(), std::move(onApply), std::move(onDiscard));
}

void UITankModeContinuationPropose::ReportPurchase(Model::CurrencyType currency, int cost) {
  using UICanvas::Window::LevelAnalytics;
  LevelAnalytics::Ingame_purchase("TankContinue", 1, LevelAnalytics::IngamePurchaseType::GameContinuation, currency,
                                  cost);
}

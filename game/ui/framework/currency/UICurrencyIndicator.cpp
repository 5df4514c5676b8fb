/*
 * Keeps a counter in step with the player's balance and decides where a click on it leads.
 * Messages about the currency and the end of a coin flight come in as events, and those for
 * another currency are ignored. A click is first wrapped in arguments that listeners can alter,
 * and the handler then reads from them whether to open the shop window or leave for the shop's
 * scene. Leaving may need the player's consent first.
 */
#include "game/ui/framework/currency/UICurrencyIndicator.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/FormattingNumbers.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/shop/RedirectToShop.h"
#include "game/shop/ShopModeSwitcher.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UICanvas::Window {
namespace {
// The redirect is registered and the shop mode set before the scene is loaded, so both are in
// place when the shop starts. In the shop's scene itself the loading is left out. Currencies other
// than gold lead to the jewel page.
void GoToShopPageOf(Model::CurrencyType currency) {
  SoundsManager::ReleaseAllSounds();
  SoundsManager::PlaySound("Click");
  PauseStack::ForceRestoreAndUnpause();
  RedirectToShop::Create(currency == Model::CurrencyType::Gold ? "Gold" : "Jewel").Register(true);
  ShopModeSwitcher::SetupDefaultShopMode();
  if (!Helper::IsActiveScene(SceneIndex::ShopScene)) LoadingScreen::instance->LoadScene("ShopScene", true);
}
}  // namespace

void UICurrencyIndicator::OnEnabled() {
  ACurrencyPanel::OnEnabled();
  EventManager::AddListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &UICurrencyIndicator::OnAmountChanged);
  EventManager::AddListener(GameEventType::ON_CURRENCY_NOT_ENOUGH, this, &UICurrencyIndicator::OnNotEnough);
  EventManager::savegameLoaded.Add(this, &UICurrencyIndicator::ShowBalance);
  FlyEffectEnds.Add(this, &UICurrencyIndicator::CatchUp);
  // The balance may have changed while nobody listened, so it is read once on enabling.
  ShowBalance();
}

void UICurrencyIndicator::OnDisabled() {
  // Goes before the base's OnDisabled, so that an end of flight raised in there no longer reaches
  // CatchUp.
  FlyEffectEnds.Remove(this, &UICurrencyIndicator::CatchUp);
  ACurrencyPanel::OnDisabled();
  EventManager::RemoveListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &UICurrencyIndicator::OnAmountChanged);
  EventManager::RemoveListener(GameEventType::ON_CURRENCY_NOT_ENOUGH, this, &UICurrencyIndicator::OnNotEnough);
  EventManager::savegameLoaded.Remove(this, &UICurrencyIndicator::ShowBalance);
}

// Does not ask for AutoRefresh itself. OnAmountChanged and CatchUp do so before they call it,
// while enabling and a loaded save show the balance regardless.
void UICurrencyIndicator::ShowBalance() {
  SetCurrencyAmount(static_cast<float>(GameCurrencyManager::Instance().GetCurrencyCount(targetCurrency)));
}

// Flights that overlap count up over one another, and leave less than there is.
void UICurrencyIndicator::CatchUp() {
  // While another flight is under way the correction waits for a later end, and with auto refresh
  // off the amount is left to whoever switched it off.
  if (AutoRefresh() && !IsFlyingEffectPlaying()) ShowBalance();
}

void UICurrencyIndicator::OnAmountChanged(const Hashtable& message) {
  if (message.Get<Model::CurrencyType>("type") == targetCurrency && AutoRefresh()) ShowBalance();
}

void UICurrencyIndicator::OnNotEnough(const Hashtable& message) {
  if (message.Get<Model::CurrencyType>("type") == targetCurrency) PlayNotEnoughCurrencyAnimation();
}

std::string UICurrencyIndicator::FormatCurrencyAmount(float amount) const {
  // The limit counts characters, not value: \"99999\" has five and stays, \"100000\" has six and
  // is shortened. The fraction is cut off before shortening, so 123456.7 goes in as 123456.
  std::string digits = ACurrencyPanel::FormatCurrencyAmount(amount);
  return digits.size() < 6 ? digits
                           : ::Utils::FormattingNumbers::FormatCompactLimitExplicitPresicion(std::trunc(amount), 5);
}

auto UICurrencyIndicator::GetClickedEventArgs(std::unique_ptr<ClickedEventArgs> baseArgs)
    -> std::unique_ptr<ClickedEventArgs> {
  // Consent is asked for only in the game scene. Listeners receive this new object, and the base
  // arguments end here.
  return std::make_unique<CurrencyClickedEventArgs>(*baseArgs, redirectToShop, Helper::IsActiveSceneIsGameScene());
}

void UICurrencyIndicator::InternalOnButtonClickedHandler(ClickedEventArgs& args) {
  // The cast is unchecked and relies on GetClickedEventArgs above. An override of that method has
  // to keep returning this type or one derived from it.
  const auto& click = static_cast<const CurrencyClickedEventArgs&>(args);
  if (click.RedirectToShop()) return AskAndGoToShop(click.WithUserAccept());
  SoundsManager::PlaySound("Click");
  if (TutorialManager::instance) TutorialManager::instance->DisableFinger();
  WindowManager::CreateWindowImmediate(
      WindowHandler::DonatePanel, [page = ToText(targetCurrency)](UIDonationPanel& panel) { panel.Initialize(page); });
}

// Only a battle in which something was achieved is worth a question.
void UICurrencyIndicator::AskAndGoToShop(bool withUserAccept) const {
  // A click is dropped while the map blocks input or a loading screen is up.
  if (InputManager::Instance().isMapBlockInput || LoadgameManager::IsLoadingScreenActive) return;
  // In a battle with no kills the trip starts at once; from the first kill on the dialog comes
  // first.
  if (!withUserAccept || Logic::Global::StatisticController::Instance().enemiesKilledInLevel < 1)
    return GoToShopPageOf(targetCurrency);
  // The currency is captured by value, so the answer does not depend on this indicator still being
  // there.
  UIBase::ShowDialogWindow(LocalizationManager::GetTextByKey("ExitMode"), LocalizationManager::GetTextByKey("GoToShop"),
                           [currency = targetCurrency] { GoToShopPageOf(currency); }, {});
}

}  // namespace UICanvas::Window

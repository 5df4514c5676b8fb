/*
 * Loads the catalogue when it is first needed, answers which boosters a level type offers, and
 * wires the selection window to the catalogue, the stock, the activator and the currency manager.
 * The window works through handlers set here, so buying, applying and cancelling all come back to
 * this code. The caller gets a function to poll, which shares one flag with the window's handlers.
 */
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/windows/UIBoostersSelectionWindow.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/content/Content.h"

namespace Logic::Boosters {

// Store and Activator dereference optionals that are filled here, so neither may be called
// earlier.
void BoostersManager::Initialize() {
  store.emplace(BOOSTERS_STORE_ID);
  activator.emplace(*this);
  LoadingScreen::SceneLoadingRequested.Add(this, &BoostersManager::DropCatalogue);
}

Ref<BoostersContainer> BoostersManager::Boosters() {
  // The catalogue is dropped whenever a scene load is requested, so this loads it again on the
  // next call; a load that gave nothing is also tried again.
  if (!boostersContainer && !boostersContainerPath.empty())
    boostersContainer = Content::Load<BoostersContainer>(boostersContainerPath);
  return boostersContainer;
}

Ref<Implementations::ABooster> BoostersManager::TemplateOf(BoosterId id) {
  std::optional<BoosterData> data = Boosters() ? (*Boosters())[id] : std::nullopt;
  // An unknown id and an absent catalogue both give null, which ActivateBoosters skips.
  return data ? data->Template() : nullptr;
}

std::vector<BoosterId> BoostersManager::OfferedOn(LevelType type) {
  std::vector<BoosterId> ids;
  if (Boosters())
    for (const BoosterData& booster : (*Boosters())[type]) ids.push_back(booster.id);
  return ids;
}

bool BoostersManager::CanAfford(::Model::CurrencyType currency, int price) {
  if (GameCurrencyManager::instance->CheckCurrency(currency, price)) return true;
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", currency}});
  return false;
}

std::function<bool()> BoostersManager::ShowSelectionWindow(LevelType type, bool activateBoostersOnApply,
                                                           std::function<void()> onApply,
                                                           std::function<void()> onCancel,
                                                           std::optional<std::vector<BoosterId>> availableBoosters) {
  std::vector<BoosterId> offered = availableBoosters ? *availableBoosters : OfferedOn(type);
  // With nothing to offer no window is made: the cancel handler runs at once, and the function
  // returned says closed from the start.
  if (offered.empty()) {
    if (onCancel) onCancel();
    return [] { return false; };
  }
  std::ranges::sort(offered);

  // The flag is on the heap because the window's handlers and the returned function outlive this
  // call.
  auto isOpen = std::make_shared<std::optional<bool>>();  // unknown until the window is there
  WindowManager::CreateWindowImmediate(
      WindowHandler::BoostersSelectionPopUpWindow, [=, self = Ref(this)](UI::UIBoostersSelectionWindow& window) {
        AWindowBaseExtensions::SetupBackgroundFade(window);
        *isOpen = true;
        window.Closed.Add(self, [isOpen](IWindow&) { *isOpen = false; });
        window.OnCancel = onCancel;
        window.OnApply = [=] {
          // Activation comes before onApply, so the caller's handler runs after the selection has
          // been dealt with.
          if (activateBoostersOnApply) self->Activator().ActivateBoosters();
          if (onApply) onApply();
        };
        window.Boosters = self->Boosters();
        window.Store = &self->Store();
        window.Activator = &self->Activator();
        // The price is that of one purchase, however many it brings.
        window.BuyBooster = [](const BoosterData& booster, int) {
          GameCurrencyManager::instance->SubtractCurrency(booster.Currency(), booster.price);
        };
        window.CanBuyBooster = [](const BoosterData& booster, int) {
          return CanAfford(booster.Currency(), booster.price);
        };
        window.AvailableBoosters = offered;
      });
  // A window that could not be made counts as closed, or the level would never begin.
  return [isOpen] { return isOpen->value_or(WindowManager::Utility::IsAnyWindowDelayed()); };
}

}  // namespace Logic::Boosters

/*
 * Decides whether the doubling offer is due at the current level, and marks it as proposed once
 * the window has closed. CanShow serves both as the test before opening and as the guard before
 * saving.
 */
#include "game/meta/map/windows/UIOfferX2Window.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/storage/Saved.h"

bool UIOfferX2Window::CanShow() {
  return IsActiveScene(SceneIndex::TankMode) &&
         std::ranges::count(LevelsToShow, InitController::instance->currentMapLevel + 1) > 0 &&
         Saved::GetInt(KeyOfThisLevel()) == 0 && !Logic::Global::DataManager::instance->MoneyDoublingActive();
}

std::string UIOfferX2Window::KeyOfThisLevel() {
  // Uses the count from 0: the offer of level 9 is saved under a key that ends in 8.
  return PrefsSaveKey + std::to_string(InitController::instance->currentMapLevel);
}

void UIOfferX2Window::OnCreated() {
  AWindowBase::OnCreated();
  close->clicked.Add(Ref(this), [this] { Close(); });
  buy->clicked.Add(this, &UIOfferX2Window::OnBuyClicked);
  Opened.Add(Ref(this), [](IWindow&) {
    Grindle::Assets::Scripts::Analytics::Analytics::OfferShowed(IAPStoreManager::PRODUCT_coins_x2);
  });
  Closed.Add(Ref(this), [this](IWindow&) { SaveOfferProposed(); });
}

void UIOfferX2Window::SaveOfferProposed() {
  // Writes no mark where the offer is not due, or where doubling is already active and rules it
  // out anyway.
  if (CanShow()) Saved::SetInt(KeyOfThisLevel(), 1);
}

void UIOfferX2Window::OnBuyClicked() {
  ClickSoundPlay();
  IAPStoreManager::Instance().Buy_coins_x2();
  Close();
}

void UIOfferX2Window::InternalBack() {
  // While the close button is hidden, the back key does nothing either.
  if (close->object.IsActive()) AWindowBase::InternalBack();
}

/*
 * Puts its window in charge of counter clicks from opening until closing, and closes it when the
 * currency shop is already open or a click leads straight to the shop's scene.
 */
#include "game/ui/framework/currency/WindowContext_CloseDownToDonatePanel.h"

#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UI::CurrencyPanelsBase {

void WindowContext_CloseDownToDonatePanel::OnCreated() {
  IWindow& window = *Get<IWindow>();
  window.Opening.Add(Ref(this), [this](IWindow&) { CurrencyPanels::PushContext(this); });
  window.Closed.Add(Ref(this), [this](IWindow&) { CurrencyPanels::RemoveContext(this); });
  CurrencyPanels::AddClickedListener(this, &Self::OnPanelClicked, {CurrencyPanels::Jewel(), CurrencyPanels::Gold()});
}

void WindowContext_CloseDownToDonatePanel::OnPanelClicked(ACurrencyPanel::ClickedEventArgs& args) {
  IWindow& window = *Get<IWindow>();
  // The listener is added on creation, not on opening, so clicks meant for another context arrive
  // here too.
  if (args.Context().Get() != this || window.Handler() == WindowHandler::DonatePanel) return;
  if (WindowManager::Utility::IsWindowOpened(WindowHandler::DonatePanel)) {
    args.Prevent();
    SoundsManager::PlaySound("Click");
    return window.Close();
  }
  const auto* click = dynamic_cast<CurrencyPanels::Indicator::CurrencyClickedEventArgs*>(&args);
  // If consent may still be asked for, the window stays, since the player can refuse.
  if (click && click->RedirectToShop() && !click->WithUserAccept()) window.Close();
}

}  // namespace UI::CurrencyPanelsBase

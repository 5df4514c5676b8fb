/*
 * These tests open a dialog with one extra component on it and watch what that does to the
 * currency counters at the top of the game. One component leaves only the jewel counter its button
 * until the dialog closes; the other closes the dialog when a counter is clicked, so that the shop
 * beneath it comes into view.
 */
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/WindowContext_CloseDownToDonatePanel.h"
#include "game/ui/framework/currency/WindowIndicatorsSelector.h"
#include "game/ui/framework/widgets/UIDialogWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
class CounterHooks : public MoneyTest {
 protected:
  // The hook is added in the callback that sets the dialog up, and the reference is kept there
  // too, since the caller gets the window no other way. The seconds before and after let the menu
  // and the opening settle.
  template <class Hook>
  static Ref<AWindowBase> OpenDialogWith() {
    Ref<AWindowBase> dialog;
    Play(2);
    WindowManager::CreateWindowImmediate(WindowHandler::DialogWindow,
                                         [&](UICanvas::Window::Common::UIDialogWindow& window) {
                                           window.SetDialogInfo("", "", {}, {});
                                           dialog = window;
                                           window.object.Add<Hook>();
                                         });
    Play(1.5f);
    return dialog;
  }
};

TEST_F(CounterHooks, OnlyTheChosenCounterKeepsItsButtonWhileTheWindowIsOpen) {
  auto dialog = OpenDialogWith<UI::CurrencyPanelsBase::WindowIndicatorsSelector>();
  EXPECT_FALSE(CurrencyPanels::Gold()->button->IsActive());
  EXPECT_TRUE(CurrencyPanels::Jewel()->button->IsActive());
  dialog->Close();
  Play(1.5f);
  EXPECT_TRUE(CurrencyPanels::Gold()->button->IsActive());
}

TEST_F(CounterHooks, AWindowMakesWayForTheCurrencyShopBelowIt) {
  WindowManager::CreateWindowImmediate(WindowHandler::DonatePanel);
  auto dialog = OpenDialogWith<UI::CurrencyPanelsBase::WindowContext_CloseDownToDonatePanel>();
  CurrencyPanels::Gold()->button->Click();
  Play(1.5f);
  // The reference turns empty only when the window is destroyed, so this asks for more than a
  // hidden dialog. The count of one below shows that the click opened no second shop over the
  // first.
  EXPECT_FALSE(dialog);
  EXPECT_EQ(FindAll<UICanvas::Window::UIDonationPanel>().size(), 1u);
}
}  // namespace

/*
 * Opens and closes the shop's strip of blocks and keeps it in step with its tabs. InitializePanel
 * wires tabs, strip, exit button and currency counters. ShowDonationPanel then makes the panel
 * visible, decides which blocks have something to offer, scrolls to the wanted one and makes the
 * panel the context of the counters; CloseDonationPanel takes this back. The events Opened and
 * Closed come last in their methods.
 */
#include "game/monetisation/currencyshop/DonationPanel.h"

#include "game/core/sound/SoundsManager.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/bonusitems/UIBonusIAPInfoWindow.h"
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/layout/ComplexContentFitter.h"
#include "game/ui/framework/layout/ControllableScroll.h"
#include "game/ui/framework/widgets/tabs/UITabControl.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"

void DonationPanel::InitializePanel() {
  constexpr int jewelTab = 0, goldTab = 1;
  fitter->Initialize();
  // A chosen tab moves the strip through this callback, and the strip tells the tabs through its
  // event when another item becomes the active one.
  tabControl->Initialize([this](int index) { OnTabButtonClicked(index); });
  exitButton->clicked.Add(this, &DonationPanel::CloseDonationPanel);
  scroll->ActiveItemIntexChanged.Add(tabControl.Get(), &UITabControl::OnTabActivated);
  // The event tells of changes, so the tab of the item that the strip starts on is set by hand.
  tabControl->OnTabActivated(scroll->ClosestToCenter());
  LeadToTab(CurrencyPanels::Gold(), goldTab);
  LeadToTab(CurrencyPanels::Jewel(), jewelTab);
  // Tickets have no tab of their own here and lead to the jewels.
  LeadToTab(CurrencyPanels::Tickets(), jewelTab);
}

// While the shop is open, a counter's plus must not open another.
void DonationPanel::LeadToTab(Ref<ACurrencyPanel> counter, int tabIndex) {
  if (!counter) return;
  counter->Clicked.Add(Ref(this), [this, tabIndex](ACurrencyPanel::ClickedEventArgs& click) {
    // The handler stays attached after the shop closes. A click counts here while this panel is
    // the counters' context, which ShowDonationPanel sets and CloseDonationPanel removes; other
    // clicks go their usual way.
    if (click.Context().Get() != this) return;
    click.Prevent();
    SoundsManager::PlaySound("Click");
    tabControl->OnTabButtonClicked(tabIndex);
  });
}

void DonationPanel::ShowDonationPanel(const std::string& panelType, std::function<void()> openCallback,
                                      std::function<void()> onClose) {
  SetPanelState(true, true);
  // The blocks are settled before the tab is chosen, since the way to a block depends on which
  // ones take up room.
  ShowBlocks();
  tabControl->OnTabButtonClicked(IndexOfBlock(panelType));
  instance = this;
  GamePurchaseManager::Instance().Register(this);
  closeCallback = std::move(onClose);
  if (openCallback) openCallback();
  CurrencyPanels::PushContext(this);
  Grindle::Assets::Scripts::Analytics::Analytics::Donation_open();
  Opened();
}

// Who has bought all of a block needs no tab that leads there.
void DonationPanel::ShowBlocks() {
  // Tabs and blocks are matched by index, so there must be at least as many tabs as blocks: at()
  // throws beyond the end. Show has just set the active state that is read here.
  for (int i = 0; i < std::ssize(contentBlocks); i++) {
    contentBlocks[i]->Show();
    tabControl->items.at(i)->object.SetActive(contentBlocks[i]->object.ActiveSelf());
  }
}

// The callback is handed on as the one for closing, so it runs when the shop closes and not when
// the preview does.
void DonationPanel::ShowDonationPanelItemPreview(PurchaseType type, std::function<void()> callback) {
  ShowDonationPanel("Special", {}, std::move(callback));
  WindowManager::CreateWindowImmediate(WindowHandler::BonusIapInfoWindow,
                                       [type](UICanvas::Window::UIBonusIAPInfoWindow& info) { info.SetData(type); });
}

void DonationPanel::CloseDonationPanel() {
  SoundsManager::PlaySound("Click");
  instance = nullptr;
  GamePurchaseManager::Instance().Unregister(this);
  // The member is emptied before the call, so a callback that closes the panel again does not run
  // twice. It runs while the panel is still visible.
  if (auto callback = std::exchange(closeCallback, nullptr)) callback();
  SetPanelState(false, false);
  for (const Ref<DonationPanelContentBlock>& block : contentBlocks) block->Hide();
  CurrencyPanels::RemoveContext(this);
  Closed();
}

// Its window can be taken away without being closed.
void DonationPanel::OnDestroyed() { CurrencyPanels::RemoveContext(this); }

bool DonationPanel::IsPanelEnabled() const { return object.IsActive() && (!donateCanvas || donateCanvas->Enabled()); }

void DonationPanel::OnTabButtonClicked(int tabIndex) {
  // The sizes are brought up to date first, as the strip scrolls to a position that rests on them.
  fitter->UpdateFittersSize();
  scroll->ScrollToItem(tabIndex);
}

void DonationPanel::AdRewarded() { Start_Ads::instance->Start_TimerRewADS(); }

// Once it has been laid out, hiding its canvas is enough.
void DonationPanel::SetPanelState(bool state, bool targetObject) {
  // With a canvas, DisableAtStart switches the object off and leaves firstEnablePassed false; the
  // first opening switches it on and sets the flag; from then on the canvas alone is toggled.
  // Without a canvas the object itself is switched every time.
  bool isFirst = targetObject && !firstEnablePassed;
  if (isFirst) firstEnablePassed = state;
  if (isFirst || !donateCanvas) object.SetActive(state);
  if (donateCanvas) donateCanvas->SetEnabled(state);
}

int DonationPanel::IndexOfBlock(const std::string& id) const {
  // Of two blocks with the same id the first is taken; an unknown id gives -1.
  for (int i = 0; i < std::ssize(contentBlocks); i++)
    if (contentBlocks[i]->blockId == id) return i;
  return -1;
}

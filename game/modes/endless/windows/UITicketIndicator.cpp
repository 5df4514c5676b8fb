/*
 * Shows the player's tickets as a count out of the maximum, with a bar for the progress towards
 * the next one. The numbers are read from EndlessAccessModule each time, and its static events
 * only say when to look again. A changed count and a timer tick both end in
 * TicketTimerTickHandler, which moves the bar. A used ticket raises a short popup at the icon, and
 * a tap opens the purchase window.
 */
#include "game/modes/endless/windows/UITicketIndicator.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/windows/UISingleBuyNewCards.h"
#include "game/ui/framework/hands/HandLayout.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void UITicketIndicator::OnCreated() {
  ACurrencyPanel::OnCreated();
  // This listener has to outlast OnDisabled: CheckModeLock switches the panel's own object off,
  // and only this event can switch it on again.
  EndlessAccessModule::onModeLockChanged.Add(this, &Self::CheckModeLock);
  CheckModeLock();
  progress->fill = 0;
}

void UITicketIndicator::OnEnabled() {
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::RefreshTicketCount);
  EndlessAccessModule::onTicketUsed.Add(this, &Self::OnTicketUsed);
  EndlessAccessModule::onTicketTimerTick.Add(this, &Self::TicketTimerTickHandler);
  // Ticks that came while the panel was disabled went unheard, so the bar catches up here. The
  // handler ignores its argument.
  TicketTimerTickHandler(0);
}

void UITicketIndicator::OnDisabled() {
  ACurrencyPanel::OnDisabled();
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::RefreshTicketCount);
  EndlessAccessModule::onTicketUsed.Remove(this, &Self::OnTicketUsed);
  EndlessAccessModule::onTicketTimerTick.Remove(this, &Self::TicketTimerTickHandler);
}

void UITicketIndicator::OnDestroyed() { EndlessAccessModule::onModeLockChanged.Remove(this, &Self::CheckModeLock); }

void UITicketIndicator::CheckModeLock() {
  object.SetActive(EndlessAccessModule::IsInitialized());
  // The module is dereferenced only when the line above has left the object active, that is, after
  // IsInitialized said yes.
  if (object.ActiveSelf()) RefreshTicketCount(EndlessAccessModule::instance->CurrentTicketCount());
}

void UITicketIndicator::RefreshTicketCount(int currentCount) {
  // The count given here does not reach the label, because FormatCurrencyAmount ignores its
  // argument.
  labelCurrencyAmount->text = FormatCurrencyAmount(static_cast<float>(currentCount));
  TicketTimerTickHandler(0);
}

// Whatever the panel counts while tickets fly to it, it shows those that the player has.
std::string UITicketIndicator::FormatCurrencyAmount(float) const {
  // Three tickets of five give "3/5"; without a module the label is left blank.
  Ref module = EndlessAccessModule::instance;
  return module ? Format("{0}/{1}", module->CurrentTicketCount(), module->MAXTicketCount()) : "";
}

void UITicketIndicator::TicketTimerTickHandler(int) {
  // An earlier tween would go on writing the fill and fight with the new value.
  progresbarFiller.Kill();
  Ref module = EndlessAccessModule::instance;
  // With no module, or when no tickets can be purchased, the target is 0 and the bar empties at
  // once. A fall always jumps, as from 0.9 to 0.1 when a new ticket starts, while a rise from 0.4
  // to 0.5 glides for a second.
  float target = module && module->CanPurchaseTickets() ? module->NextTicketGenerationProgress() : 0;
  if (progress->fill >= target)
    progress->fill = target;
  else
    progresbarFiller = FieldTo(progress, &Image::fill, target, 1).Ease(Ease::Linear).Clock(Clock::Real);
}

void UITicketIndicator::OnTicketUsed(int usedCount) {
  Transform& icon = iconCurrency->transform;
  Ref popup = Copy(EffectManager::GetEffectPrefab(EffectManager::EffectsType::PopupTickets), icon.Position(),
                   Quaternion(), icon);
  // The popup is a child of the icon, so the flip and the shift below come on top of the icon's
  // own transform.
  bool isMirrored = Helper::IsActiveScene(SceneIndex::SingleScene) && IsRightHandLayout();
  popup->transform.SetLocalScale({isMirrored ? -1.0f : 1.0f, 1, 1});
  popup->transform.SetLocalPosition({isMirrored ? 10.0f : 0.0f, -50, 0});
  Ref text = popup->Get<View::FloatingText>();
  text->SetText(Format("-{0}", usedCount));
  text->PlaySubtractAnimation();
  Destroy(popup, 2);
}

void UITicketIndicator::InternalOnButtonClickedHandler(ClickedEventArgs&) {
  SoundsManager::PlaySound("Click");
  // The counter stays above the window that it opens.
  if (!WindowManager::Utility::IsWindowOpened(WindowHandler::SingleBuyNewTickets))
    WindowManager::CreateWindowImmediate(WindowHandler::SingleBuyNewTickets);
}

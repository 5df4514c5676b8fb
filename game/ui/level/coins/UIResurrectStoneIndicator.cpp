/*
 * Copies the number of artifacts from the event's model into the currency panel, on enabling and
 * whenever artifacts are reported as received or used. Using stones also shows a short-lived popup
 * with the number spent, and a click opens the purchase window. The lifecycle methods run those of
 * the base class first.
 */
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/GameEventArtifactsModel.h"
#include "game/ui/framework/hands/HandLayout.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

using Logic::Global::GameEvents::GameEventsManager;

namespace UICanvas::Window {

void UIResurrectStoneIndicator::OnCreated() {
  ACurrencyPanel::OnCreated();
  Ref event = GameEventsManager::MainModel();
  // Decided here at creation: without an event, or with one that is not active, the counter is
  // hidden.
  object.SetActive(event && event->GetEventState() == Logic::Global::GameEvents::EventState::Active);
}

void UIResurrectStoneIndicator::OnEnabled() {
  ACurrencyPanel::OnEnabled();
  EventManager::AddListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &Self::OnStonesReceived);
  EventManager::AddListener(GameEventType::ON_ARTIFACT_USED, this, &Self::OnStonesUsed);
  // Changes made while the panel was disabled were not heard, so the number is read afresh.
  ShowStones();
}

void UIResurrectStoneIndicator::OnDisabled() {
  ACurrencyPanel::OnDisabled();
  EventManager::RemoveListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &Self::OnStonesReceived);
  EventManager::RemoveListener(GameEventType::ON_ARTIFACT_USED, this, &Self::OnStonesUsed);
}

void UIResurrectStoneIndicator::ShowStones() {
  Ref stones = GameEventsManager::ArtifacsModel();
  SetCurrencyAmount(stones ? static_cast<float>(stones->GetAmountArtifacts()) : 0);
}

void UIResurrectStoneIndicator::OnStonesReceived(const Hashtable&) {
  // With AutoRefresh off, received stones leave the displayed number alone, whereas OnStonesUsed
  // updates it regardless.
  if (AutoRefresh()) ShowStones();
}

void UIResurrectStoneIndicator::OnStonesUsed(const Hashtable& args) {
  ShowStones();
  Transform& icon = iconCurrency->transform;
  Ref<SceneObject> popup =
      Copy(EffectManager::GetEffect(EffectManager::EffectsType::PopupArtifacts), icon.Position(), Quaternion(), icon);
  bool isMirrored = Helper::IsActiveScene(SceneIndex::SingleScene) && IsRightHandLayout();
  // Under a mirrored parent a second flip on x cancels the first, so the text reads the right way
  // round.
  popup->transform.SetLocalScale({isMirrored ? -1.0f : 1.0f, 1, 1});
  popup->transform.SetLocalPosition({isMirrored ? 10.0f : 0.0f, -50, 0});
  Ref<View::FloatingText> text = popup->Get<View::FloatingText>();
  text->SetText(Format("-{0}", args.Get<int>("Count")));
  text->PlaySubtractAnimation();
  // The copy is destroyed here by hand. The lambda holds its own reference, so it does not depend
  // on the panel.
  CallAfter(2, Clock::Game, popup, [popup] { Destroy(popup); });
}

void UIResurrectStoneIndicator::InternalOnButtonClickedHandler(ClickedEventArgs&) {
  SoundsManager::PlaySound("Click");
  WindowManager::CreateWindowImmediate(WindowHandler::ArtifactPurchases);
}

}  // namespace UICanvas::Window

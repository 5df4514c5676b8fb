/*
 * Shows the card count for a short while during a level. The panel starts below the screen with
 * the count from before the new card, slides in, waits, slides out and destroys its own object.
 * When the card's arrival is announced in between, the image pulses and the true count replaces
 * the old one.
 */
#include "game/meta/progression/secret/UISecretLevelCardPanel.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/level/night/DarkModeManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

void UISecretLevelCardPanel::OnCreated() {
  AWindowBase::OnCreated();
  Ref<DarkModeManager> night = DarkModeManager::instance;
  // At night the window follows the night manager's camera if its second camera is enabled;
  // otherwise, or with no manager, it uses the main one.
  Canvas()->camera = night && night->IsSecondCameraEnable() ? night->CurrentCamera() : Camera::Main();
  // The card is counted already, but has not landed yet.
  cardsValueText->text = SecretLevelManager::CardsText(SecretLevelManager::Instance().GetCardsValue() - 1);
  ShowPanel();
}

void UISecretLevelCardPanel::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_SECRETLEVEL_CARD_ARRIVED_TO_DESTINATION, this,
                            &Self::OnEventHolderCardScale);
}

void UISecretLevelCardPanel::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_SECRETLEVEL_CARD_ARRIVED_TO_DESTINATION, this,
                               &Self::OnEventHolderCardScale);
}

void UISecretLevelCardPanel::ShowPanel() {
  ::Canvas::UpdateAll();
  // The layout is brought up to date before this, since the glow and the slide are both measured
  // from corners.
  UpdateGlowSize();
  // A scale of 0 counts as 1, to keep the division below valid.
  float scale = panel->WorldScale().y == 0 ? 1 : panel->WorldScale().y;
  float overEdge = panel->Corners()[1].y - Camera::Main()->ViewportToWorld({0, 0}).y;
  // The height above the screen's lower edge is turned into panel units and doubled. With shown at
  // 100, a height of 1.5 and a scale of 0.01, hidden is 100 - 300 = -200.
  float shown = panel->Place().y, hidden = shown - overEdge / scale * 2;

  panel->SetPlace({panel->Place().x, hidden});
  Tween::Sequence()
      .Append(Slide(hidden, shown))
      .Wait(delayBeforeHide)
      .Append(Slide(shown, hidden))
      .Owner(this)
      .OnEnd([this] { Destroy(Ref<SceneObject>(object)); });
}

Tween UISecretLevelCardPanel::Slide(float from, float to) {
  return TweenValue(from, to, durationMove,
                    [this](float y) {
                      panel->SetPlace({panel->Place().x, y});
                    })
      .Ease(Ease::Linear);
}

void UISecretLevelCardPanel::UpdateGlowSize() {
  // Needs at least one entry, as at(0) throws on an empty list. The box starts as a point inside
  // the first rectangle and grows over all corners.
  Vector2 low = glowRects.at(0)->Bounds().Center(), high = low;
  for (Ref<RectTransform> covered : glowRects) {
    for (Vector3 corner : covered->Corners()) {
      low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
      high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
  }
  Vector2 size = high - low, own = glowSpriteSizeReference->Size(), middle = (low + high) / 2;
  Vector3 inherited = glow->transform.Parent()->WorldScale();
  // Dividing by the parent's scale cancels it: a box 4 wide, a sprite 2 wide and a parent at 0.5
  // give 4, and 2 * 4 * 0.5 is 4 again.
  glow->transform.SetLocalScale({size.x / own.x / inherited.x, size.y / own.y / inherited.y, 1});
  glow->transform.SetPosition({middle.x, middle.y, glow->transform.Position().z});
}

void UISecretLevelCardPanel::OnEventHolderCardScale(const Hashtable&) {
  // Two loops, there and back, leave the image at its old scale.
  ScaleTo(cardImage->transform, 1.3f, 0.25f).Ease(Ease::Linear).Loops(2, Tween::BackAndForth);
  cardsValueText->text = SecretLevelManager::CardsText(SecretLevelManager::Instance().GetCardsValue());
}

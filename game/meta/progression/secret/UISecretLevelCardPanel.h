#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/RectTransform.h"

class Hashtable;
class Sprite;
class SpriteRenderer;
class Text;

// Slides into a level to catch the card that an owl has dropped, counts it, and goes.
class UISecretLevelCardPanel : public UIWindowManager::Windows::AWindowBase {
 public:
  Ref<RectTransform> panelHolder, panel;
  Ref<Image> cardImage;
  Ref<Text> cardsValueText;
  float durationMove = 1;
  float delayBeforeHide = 1;
  Ref<SpriteRenderer> glow;
  Ref<Sprite> glowSpriteSizeReference;
  std::vector<Ref<RectTransform>> glowRects;  // what it shines on at night
  FIELDS(UISecretLevelCardPanel, AWindowBase, panelHolder, panel, cardImage, cardsValueText, durationMove,
         delayBeforeHide, glow, glowSpriteSizeReference, glowRects)

  Rect TargetCardRect() const { return panelHolder->Bounds(); }
  void ShowPanel();
  void UpdateGlowSize();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override {}
  bool PauseGameWhenOpen() const override { return false; }

 private:
  void OnEventHolderCardScale(const Hashtable&);
  Tween Slide(float from, float to);
};

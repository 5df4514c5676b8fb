#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"

class Sprite;
class SpriteRenderer;

namespace Lumbrel {

// A light of the night: a sprite on the layer "Light", which grows stronger as it gets dark. By day it is not there.
class LightSprite : public Component {
 public:
  ::Color Color;  // its alpha is the strength
  Ref<::Sprite> Sprite;
  bool isDynamicChangeAlpha = true;
  float initialAlphaColor = 0.3f;  // the most strength that the darkness gives it
  FIELDS(LightSprite, Component, Color, Sprite, isDynamicChangeAlpha, initialAlphaColor)

  // Its colour and its full strength. They show at once, however dark it is by now.
  void Shine(::Color color);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnNightChanged();
  void SetStrength(float alpha);

  Ref<SpriteRenderer> lightSprite;
};

}  // namespace Lumbrel

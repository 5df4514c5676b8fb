#pragma once
#include "runtime/object/Component.h"

class SpriteRenderer;

// The lamps on the shop's stage, one more for each upgrade. They stay dark until the campaign has reached its nights.
class PassivelightShop : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> lights;
  FIELDS(PassivelightShop, Component, lights)

  void SetUpgrade(int index, int upgrade);
  void ClearSpotlight() { LightUpTo(-1); }

 private:
  void LightUpTo(int last);

  int lastLightIndex = -1;
};

#pragma once
#include "runtime/object/Component.h"

class SpriteRenderer;

namespace Logic::Character {

// One sprite of a stickman that comes from his weapon's drawing, and falls behind the weapons when he dies.
class CharacterLinkerPart : public Component {
 public:
  Ref<SpriteRenderer> sprite;  // the one beside it, unless content names one
  int specialIndex = 0;        // counted from the stickman's first
  FIELDS(CharacterLinkerPart, Component, sprite, specialIndex)

  void InitializePart();
  void WeaponSpawn(const std::string& name, int upgrade, int startIndex);
  void OnStickmanKilled();
  void ResetSortingOrderName();
  void FillLinkerPart();

 private:
  void DrawIn(const std::string& layer);

  std::string defaultOrderLayerName = "CatapultPart";
  int defaultSortingOrder = 0;
};

}  // namespace Logic::Character

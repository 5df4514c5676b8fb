#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Component.h"

class Image;

// A bar for attack and one for defence, which fill before the player's eyes.
class ShopInfoSliders : public Component {
 public:
  Ref<SceneObject> attackBar, defenceBar;
  Ref<Image> attackBarFiller, defenceBarFiller;
  FIELDS(ShopInfoSliders, Component, attackBar, defenceBar, attackBarFiller, defenceBarFiller)

  void ActivateSliders(ShopPanelDataType kind);  // hides none
  void DeactivateSliders();
  void ActivateAttack() { attackBar->SetActive(true); }
  void ActivateDefence() { defenceBar->SetActive(true); }
  void ResetSliderValue(float defencePercent);

  // An upgrade goes on from where the bar stands; all else begins empty.
  void SetAttackBar(float fraction, bool upgrade) { StartRoutine(Fill(attackBarFiller, fraction, upgrade)); }
  void SetDefenceBar(float fraction, bool upgrade) { StartRoutine(Fill(defenceBarFiller, fraction, upgrade)); }

 private:
  bool OnlyDefends() const;
  Routine Fill(Ref<Image> image, float target, bool upgrade);

  ShopPanelDataType savedType = ShopPanelDataType::Weapons;
};

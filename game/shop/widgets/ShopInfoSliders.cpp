/*
 * Chooses which of two bars a kind of item shows and animates their filling. ActivateSliders
 * stores the kind, and ResetSliderValue later relies on it.
 */
#include "game/shop/widgets/ShopInfoSliders.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Time.h"

bool ShopInfoSliders::OnlyDefends() const {
  using enum ShopPanelDataType;
  return savedType == Weapons || savedType == Shields || savedType == Towers || savedType == Armour ||
         savedType == TankMode_Armour;
}

void ShopInfoSliders::ActivateSliders(ShopPanelDataType kind) {
  using enum ShopPanelDataType;
  savedType = kind;
  // GroundDefences passes both tests and gets both bars; a kind in neither list switches on none.
  if (kind == Projectiles || kind == TowerSlot || kind == TowerSpecialSlot || kind == GroundDefences) ActivateAttack();
  if (OnlyDefends() || kind == GroundDefences) ActivateDefence();
}

void ShopInfoSliders::DeactivateSliders() {
  // A fill still running would write over the zeros below.
  StopRoutines();
  attackBar->SetActive(false);
  defenceBar->SetActive(false);
  attackBarFiller->fill = defenceBarFiller->fill = 0;
}

void ShopInfoSliders::ResetSliderValue(float defencePercent) {
  StopRoutines();
  // Takes a percentage, so 75 fills to 0.75 from empty. For other kinds the running fills merely
  // stop.
  if (OnlyDefends()) SetDefenceBar(defencePercent / 100, false);
}

Routine ShopInfoSliders::Fill(Ref<Image> image, float target, bool upgrade) {
  if (!upgrade) {
    image->fill = 0;
    co_await Seconds(0.2f);
  }
  co_await Seconds(0.05f);
  // Read after the waits, so the fill starts from what the bar shows now. The share grows by 5 a
  // second, taking about 0.2 seconds: from 0.4 to 0.6 it passes 0.5 halfway.
  float start = image->fill;
  for (float share = 0; share < 1; share += 5 * Time::frame) {
    image->fill = std::lerp(start, target, share);
    co_await NextFrame();
  }
  image->fill = target;
}

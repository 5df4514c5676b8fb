#pragma once
#include "runtime/input/WorldTaps.h"
#include "runtime/object/Component.h"

class Sprite;
class SpriteRenderer;

// One piece on the puzzle's board, or the gap that waits for it. Two neighbours that are tapped change places.
class SecretLevelSlot : public Component, public ITappable {
 public:
  static constexpr float reach = 2;  // to a neighbour, in units

  Ref<SpriteRenderer> image, border, glow;
  float moveDuration = 0.3f;
  FIELDS(SecretLevelSlot, Component, image, border, glow, moveDuration)

  int indexInArray = 0;  // its place on the board
  bool IsSlotSet = false;

  int SlotIndex() const { return slotIndex; }  // the piece that it shows
  void SetSlot(Ref<Sprite> sprite, Ref<Sprite> borderSprite, Ref<Sprite> glowSprite, int index);
  void SetGlowAnimated(bool on);
  float DistanceTo(const SecretLevelSlot& other) const;

  void OnTapDown() override;

 private:
  static void DropSelection();
  void SwapWith(SecretLevelSlot& second);
  void FlyTo(const SecretLevelSlot& other);
  void Lift(int orders);
  Routine MoveDuration(Ref<SecretLevelSlot> second);

  int slotIndex = 0;
  bool isPressed = false;
};

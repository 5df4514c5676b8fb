#pragma once
#include "game/data/progress/Component.h"
#include "game/data/progress/SavedInt.h"
#include "runtime/object/Event.h"

enum class CharacterBodyRegion : int;

// Which set of clothes the tank's gunner wears on one region of his body.
class ClothesRegion : public Logic::Global::Data::Component {
 public:
  static constexpr int UnsetValue = NoItem;

  Event<ClothesRegion&, int, int> IndexChanged;  // from, to

  ClothesRegion(const std::string& prefix, CharacterBodyRegion region);

  int Index() const { return state; }
  void SetIndex(int value);  // a set that there is not takes off what he wears
  bool IsEquipped() const { return state != UnsetValue; }
};

#pragma once
#include "runtime/object/Event.h"

// One piece of a booster's effect.
class IBoosterImplementation {
 public:
  virtual ~IBoosterImplementation() = default;
  virtual void Activate() = 0;
  virtual void Dispose() = 0;  // ends what Activate began
};

using BoosterPieces = std::vector<std::unique_ptr<IBoosterImplementation>>;

inline void ActivateEach(BoosterPieces& pieces) {
  for (const auto& piece : pieces) piece->Activate();
}

inline void DisposeEach(BoosterPieces& pieces) {
  for (const auto& piece : pieces) piece->Dispose();
}

// Makes a piece at the end of the list.
template <class Piece, class... Arguments>
Piece& AddPiece(BoosterPieces& pieces, Arguments&&... arguments) {
  pieces.push_back(std::make_unique<Piece>(std::forward<Arguments>(arguments)...));
  return static_cast<Piece&>(*pieces.back());
}

// A piece whose effect lasts for a while.
struct IBoosterHasDurationCalbacks {
  virtual ~IBoosterHasDurationCalbacks() = default;
  Event<> EffectStarts, EffectEnds;
};

namespace Logic::Boosters::Implementations::Interfaces {

// A piece that tells whether it has found anything to act on.
struct IBoosterActivationCallback {
  virtual ~IBoosterActivationCallback() = default;
  Event<> Activated, Skipped;
};

}  // namespace Logic::Boosters::Implementations::Interfaces

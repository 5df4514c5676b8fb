#pragma once
#include <memory>

#include "runtime/object/Event.h"

namespace Logic::Global {

// Travels with a projectile and tells the statistics whether the player's shot hit. All projectiles of a shot share one
// source, so that a shot counts once, however many of them hit.
class IShotToken {
 public:
  virtual ~IShotToken() = default;
  virtual int ShotId() const = 0;
  virtual bool IsUsed() const = 0;
  virtual bool IsHitted() const = 0;
  virtual Event<>& Hitted() = 0;  // the shot, by any of its projectiles
  virtual Event<>& Used() = 0;    // this one has hit or missed
  virtual void Hit() = 0;
  // Counts at the end of the frame, unless a hit comes before.
  virtual void Miss() = 0;
  // For one more projectile of the same shot.
  virtual std::shared_ptr<IShotToken> GetSingleUseToken() = 0;
};

}  // namespace Logic::Global

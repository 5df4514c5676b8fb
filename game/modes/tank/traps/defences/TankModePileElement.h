#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/Component.h"

class Body;
class TankModeTrapBase;
namespace View {
class ObjectDisabler;
}

// A log of a catcher's pile, and a trap of its own. Once let go it rumbles while it rolls, and is cleared when it
// rests.
class TankModePileElement : public Component {
 public:
  PlaySoundSettings sfx;
  FIELDS(TankModePileElement, Component, sfx)

  void Activate() { isActivated = true; }
  void OnTrapDestroyed();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 private:
  static constexpr float rollingSpeed = 2;

  void StopMoving();

  bool isActivated = false, isMoving = false;
  Ref<Body> rigidbody;
  Ref<View::ObjectDisabler> disabler;
  Ref<TankModeTrapBase> trap;
};

#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional {

// The hole that a digging boss leaves. It sinks with him and widens behind him, and never rises or shrinks.
class LevelPit : public Component {
 public:
  Vector2 offsetFromDigger{4.1f, 4.1f};
  float minYPosition = -14;
  float additionalYOffsetFromDigger = 3;  // at first it lags by so much
  float timeToSyncOffset = 1.5f;
  Ref<Transform> digger;
  FIELDS(LevelPit, Component, offsetFromDigger, minYPosition, additionalYOffsetFromDigger, timeToSyncOffset, digger)

  void EnableFollowByY();
  float GetAdditionalOffset() const;

  void OnCreated() override { basicScale = transform.LocalScale().x; }
  void OnPhysicsStep() override;

 private:
  Vector2 PlaceAtDigger() const;
  void Sink();
  void Widen();

  bool isFollowDigger = false;
  Vector2 lastPosition;
  float lastScale = 1, basicScale = 1;
  float followTimer = 0;
};

}  // namespace Logic::Additional

/*
 * Declares a component that applies a chosen cheat to what is tapped. Touches are read each frame
 * and passed to the click event, which either deals damage directly or starts a freezing routine.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class MaskController;

class Collider;

// Lets a tester destroy, hurt or freeze whatever he taps in a level.
class CheatOnClick : public Component {
 public:
  INNER_ENUM(CheatType, None, DestroyOrKill, Freeze, Damage100)
  INNER_ENUM(CheatRadius, None, Low, Medium, Hight)
  static inline Ref<CheatOnClick> Instance;

  CheatType leftClick = CheatType::DestroyOrKill;
  CheatRadius radius = CheatRadius::None;
  FIELDS(CheatOnClick, Component, leftClick, radius)
  std::optional<bool> QueryInsideColliders, QueryTriggers;  // none: as physics is set

  void OnClickEvent(Ref<SceneObject> hitObject, CheatType type, Vector2 position);
  static void HitHandler(Ref<SceneObject> hitObject, float hitForce, bool isPenetrating);
  void FreezeHandler(Vector2 position, float reach);

  void OnCreated() override;
  void OnFrame() override;

 private:
  // Belongs to one burst. It is a local of the routine, so it outlives the waits between frames
  // and is handed by reference to each FreezeOne call.
  struct Freezing {
    Ref<MaskController> mask;
    bool isMaskAttached = false;
    std::vector<int> characters{};
  };

  // Null if either the tag differs or the component is absent, so callers test both with one
  // condition.
  template <class T>
  static Ref<T> Tagged(const SceneObject& thing, const char* tag) {
    return thing.Tag() == tag ? thing.Get<T>() : nullptr;
  }
  std::vector<Ref<Collider>> CollidersAt(Vector2 place) const;
  Routine FreezeAround(Vector2 position, float reach);
  static void FreezeOne(const SceneObject& met, Freezing& freezing);
};

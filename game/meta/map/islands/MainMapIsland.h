/*
 * Declares the island component of the map: references listed in FIELDS, one click operation, and
 * an event that hands the island itself to its listeners. The lock over it reads islandData from
 * here and calls back SetSpriteRenderersTint and SetStickmanAnimation as its own state changes, so
 * the two refer to each other.
 */
#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/time/Tween.h"

class Body;
class MainMapIslandLoading;
class MapIslandData;
class SpriteRenderer;
class Text;

// A whole island as one picture, which leads into its episodes when it is open.
class MainMapIsland : public Component {
 public:
  Ref<MapIslandData> islandData;
  std::vector<Ref<SceneObject>> bridgeFromIsland, islandStickmanAnimations;
  Ref<MainMapIslandLoading> loading;
  Ref<SpriteRenderer> islandSprite;
  Ref<Body> islandRigidbody;
  Ref<Transform> islandTargetTransform;
  Ref<Text> islandName;
  bool blockedForComingLater = false;
  FIELDS(MainMapIsland, Component, islandData, bridgeFromIsland, islandStickmanAnimations, loading, islandSprite,
         islandRigidbody, islandTargetTransform, islandName, blockedForComingLater)

  Event<MainMapIsland&> ClickedWhenLocked;

  bool IsIslandReady() const { return isIslandReady; }
  bool IslandBlocked() const;
  void SetIslandState(bool state);
  void SetStickmanAnimation();
  void SetSpriteRenderersTint(Color tint);
  void ShakeAfterBlockedClick();
  void IslandClick();
  OPERATIONS(Component, IslandClick)

  void OnEnabled() override;
  void OnPhysicsStep() override;
  // The shake belongs to the enabled island, so it is stopped here and does not run on while the
  // island is off.
  void OnDisabled() override { shakeTween.Kill(); }

 private:
  void SetIslandSeason();
  void LoadIslandImage();
  void ShowBridges(bool shown);
  void Enter();
  void ExplainLock();

  // Static, so one value is shared by every island and outlives any single one of them.
  static inline bool winterAnimationChange = false;  // summer's two stickmen take turns

  bool isIslandReady = false;
  Tween shakeTween;
};

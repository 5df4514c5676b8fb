#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class SpriteRenderer;

// The root of one episode of a map: a piece of land with ten levels on it.
class EpisodeContainer : public Component {
 public:
  Ref<SpriteRenderer> bgSprite;  // gives the episode its size
  Ref<SceneObject> bg;
  Ref<Transform> pointsParent;
  std::vector<Ref<SceneObject>> listOfPoints;  // where its markers stand, in the order of the levels
  bool isLastInSeason = false;
  FIELDS(EpisodeContainer, Component, bgSprite, bg, pointsParent, listOfPoints, isLastInSeason)

  Vector3 EpisodeSize;

  void CalculateBounds();
  void InitializeEpisode() { CalculateBounds(); }
  Ref<SceneObject> GetEpisodeSprite() const { return bg; }
  void SetEpisodeSprite(Ref<SceneObject> source);

  void OnCreated() override { CalculateBounds(); }
};

#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class LightningBolt;
class LineRenderer;
class LineRendererNormalizedPathDrawer;

// The look of one bolt: a jagged line between two anchors, which grows from the first to the second.
class LightningStrikeEffect : public Component, public IPoolable {
 public:
  using WidthCurve = std::function<float(float share)>;

  Ref<Transform> Start, End;
  std::vector<Ref<LineRenderer>> renderers;  // all show the course of the first
  std::vector<Ref<LightningBolt>> lightningBoltScript;
  float MaxConnectedDistance = INFINITY;  // stretched further, it goes back to its pool
  bool AutoAnimation = true;              // counts from the next time that it is taken
  Ref<LineRendererNormalizedPathDrawer> pathDrawer;
  float DrawPathDuration = 0.5f;
  FIELDS(LightningStrikeEffect, Component, Start, End, renderers, lightningBoltScript, linesWidth, MaxConnectedDistance,
         AutoAnimation, pathDrawer, DrawPathDuration)

  // A factor on the widths that content gave the lines.
  float LinesWidth() const { return linesWidth; }
  void SetLinesWidth(float value) { UpdateLinesWidth(linesWidth = value); }
  void UpdateLinesWidth(float widthMultiplier);
  void UpdateAnimationMode(bool isAutoAnimation);
  void TriggerAnimation();
  std::vector<Vector3> DrawPath() const;
  WidthCurve LigthningWidthCurve() const;  // of the first line, before the factor; empty without a line

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnCreated() override;
  void OnFrame() override;
  void OnDestroyed() override { cache.Dispose(); }

 private:
  struct AuthoredLine {
    Ref<LineRenderer> line;
    float width, endWidth;
  };

  void RememberParent(Ref<Transform>& anchor, const char* name);
  const AuthoredLine* FirstLine() const;
  void Draw(float share);

  float linesWidth = 0;
  std::vector<AuthoredLine> authored;
  CachedValues cache;
  Tween growth;
};

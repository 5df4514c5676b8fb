#pragma once
#include "game/abilities/skills/lightning/NormalizedLineLengthProvider.h"
#include "runtime/object/SceneObject.h"

class LineRenderer;

// Remembers the course of a line, and shows it from its start up to a share of its length.
class LineRendererNormalizedPathDrawer : public Component {
  FIELDS(LineRendererNormalizedPathDrawer, Component)

 public:
  void Init();  // from the line beside it
  void Init(const LineRenderer& renderer);
  void DrawLine(float normalizedLength, Ref<LineRenderer> renderer) const;
  std::vector<Vector3> Path() const { return lenthProvider ? lenthProvider->Path() : std::vector<Vector3>(); }

  void OnCreated() override { Init(); }

 private:
  Ref<LineRenderer> line;
  std::optional<NormalizedLineLengthProvider> lenthProvider;
};

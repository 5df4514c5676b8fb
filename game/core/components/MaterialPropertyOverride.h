#pragma once
#include "runtime/graphics/renderers/Renderer.h"

// Gives its object's shader values of its own, whatever others with the same material have.
class MaterialPropertyOverride : public Component {
 public:
  template <class T>
  struct Override {
    std::string PropName;
    T PropValue{};
    RECORD(PropName, PropValue)
  };

  std::vector<Override<Vector4>> v4;
  std::vector<Override<float>> floats;
  FIELDS(MaterialPropertyOverride, Component, v4, floats)

  void OnEnabled() override { renderer = Get<Renderer>(); }

  void OnFrame() override {
    Material& block = renderer->OwnMaterial();
    for (const auto& [name, value] : v4) block.SetVector(name, value);
    for (const auto& [name, value] : floats) block.SetNumber(name, value);
  }

 private:
  Ref<Renderer> renderer;
};

#pragma once
#include "runtime/canvas/RectTransform.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

// Makes its object's particles as large as the element itself: a glow that fits any button.
class UIParticleSizeAsRect : public Component {
 public:
  FIELDS(UIParticleSizeAsRect, Component)

  void OnCreated() override { OnFrame(); }

  void OnFrame() override {
    if (!particles) particles = Get<ParticleSystem>();
    particles->startSize = {1, 1};
    particles->stretch = RectTransform::Of(transform).Bounds().Size();
  }

 private:
  Ref<ParticleSystem> particles;
};

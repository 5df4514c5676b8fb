/*
 * Gathers size fitters by depth and switches each off and on between two canvas updates, so that
 * inner sizes are renewed before the outer ones that depend on them.
 */
#include "game/ui/framework/layout/ComplexContentFitter.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/layout/SizeFitter.h"

void ComplexContentFitter::OnEnabled() {
  Initialize();
  UpdateFittersSize();
}

void ComplexContentFitter::Initialize() {
  fitters.clear();
  // Direct children have level 0; a fitter on this object itself is not collected.
  Collect(transform, 0);
}

void ComplexContentFitter::Collect(const Transform& parent, int level) {
  for (const Ref<Transform>& child : parent.Children()) {
    for (const Ref<SizeFitter>& fitter : child->GetAll<SizeFitter>()) fitters.emplace(level, fitter);
    Collect(*child, level + 1);
  }
}

void ComplexContentFitter::UpdateFittersSize() {
  Canvas::UpdateAll();
  for (const auto& [level, fitter] : fitters) {
    if (!fitter) continue;
    fitter->SetEnabled(false);
    fitter->SetEnabled(true);
  }
  Canvas::UpdateAll();
}

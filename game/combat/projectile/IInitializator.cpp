/*
 * Lets a projectile's list of shared steps hold a component it doesn't own, skipping Init once
 * that is gone.
 */
#include "game/combat/projectile/IInitializator.h"

std::shared_ptr<IInitializator> IInitializator::Of(Ref<IInitializator> component) {
  struct Borrowed : IInitializator {
    Ref<IInitializator> component;
    void Init(SceneObject& instance) override {
      if (component) component->Init(instance);
    }
  };
  auto step = std::make_shared<Borrowed>();
  step->component = component;
  return step;
}

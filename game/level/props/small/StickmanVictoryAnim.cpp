#include "game/monetisation/GameMessages.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// A stickman who does nothing but one of three victory dances.
class StickmanVictoryAnim : public Component {
  FIELDS(StickmanVictoryAnim, Component)

 public:
  void OnCreated() override;
  void OnStart() override;

 private:
  Ref<Animator> animator;
};

void StickmanVictoryAnim::OnCreated() {
  animator = Get<Animator>();
  if (!animator) return GameMessages::Warn("Stickman victory animator is not found");
  animator->controller = Content::Load<AnimationController>("Animations/Animators/StickmanVictory");
}

void StickmanVictoryAnim::OnStart() {
  static Random chance;  // its own: what is only seen must not change what happens
  if (!animator) return;
  animator->Play("Victory" + std::to_string(chance.Range(1, 4)));
  animator->speed = 1;
}

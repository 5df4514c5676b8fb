#include <gtest/gtest.h>

#include <set>

#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"

// What a clip moves and the unit lacks stands still, and says so in the log of every fight.
TEST(Animations, MoveOnlyWhatTheirTemplatesHave) {
  std::set<std::string> missing;
  for (const Ref<SceneObject>& whole : Content::LoadAll<SceneObject>(""))
    for (const Ref<Animator>& animator : whole->GetAllBelow<Animator>(Inactive::Include)) {
      if (!animator->controller) continue;
      for (const AnimationController::Layer& layer : animator->controller->layers)
        for (const AnimationController::State& state : layer.states) {
          if (!state.clip) continue;
          for (const AnimationClip::Track& track : state.clip->tracks)
            // What lies outside the template comes with the unit that it is a part of.
            if (!track.object.empty() && !track.object.starts_with("..") && !animator->transform.Find(track.object))
              missing.insert(Content::PathOfTemplate(*whole) + ": " + state.clip->Path() + " moves '" + track.object +
                             "'");
        }
    }
  for (const std::string& each : missing) ADD_FAILURE() << each;
}

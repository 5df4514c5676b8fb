/*
 * Plays the owl's animations and writes its card count: a random idle follows each finished
 * animation, and an approach can interrupt an idle.
 */
#include "game/meta/map/markers/MainMapLevelCardMarker.h"

#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "runtime/math/Random.h"

void MainMapLevelCardMarker::SetAnimation() {
  if (owlAnimatorController->Progress() < 1) return;
  owlAnimatorController->Play("Idle_" + std::to_string(Random::Shared().Range(0, numbetAnimations + 1)), 0, 0);
  isAlreadyApproach = false;
}

void MainMapLevelCardMarker::PlayApproachAnim() {
  // Further calls are ignored until SetAnimation starts the next idle and clears the flag.
  if (std::exchange(isAlreadyApproach, true)) return;
  transform.SetAngle(0);
  owlAnimatorController->Play(Random::Shared().Chance(0.5f) ? "level_approach" : "level_approach2", 0, 0);
  transform.SetParent(nullptr);
}

void MainMapLevelCardMarker::SetCardValue(int levelIndex, int levelCardsValue) {
  std::string collected = SecretLevelManager::Instance().GetLevelCardsCollected(levelIndex);
  // A single space means that there is no stored count, so "0/" and the total stand in.
  text->text = collected != " " ? collected : "0/" + std::to_string(levelCardsValue);
}

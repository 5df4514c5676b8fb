/*
 * Keeps a fixed pool of presents and lends them in turn. Nothing is handed back: the count of
 * presents in play is read from whether their objects are active.
 */
#include "game/level/controllers/LevelPresentsControll.h"

#include "game/level/bonuses/SantaPresent.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Global {

void LevelPresentsControll::InitializePresents(Ref<LevelProjectileControll> projectileControll) {
  Ref<SceneObject> prefab = Content::LoadTemplate("AdditionalItems/Present");
  // Without the template the pool stays empty, and BorrowPresent then returns nothing. A second
  // call adds nothing to a full pool.
  while (prefab && std::ssize(presentsPool) < presentsPoolCount) {
    presentsPool.push_back(Copy(prefab, {}, {}, transform)->Get<Additional::SantaPresent>());
    presentsPool.back()->Initialize(projectileControll);
  }
}

Ref<Additional::SantaPresent> LevelPresentsControll::BorrowPresent() {
  if (presentsPool.empty()) return nullptr;
  // Moves the front to the back: A, B, C becomes B, C, A, and A is lent. With ten presents, the
  // eleventh loan is the first present again, even if it is still in play.
  std::ranges::rotate(presentsPool, presentsPool.begin() + 1);
  Ref<Additional::SantaPresent> present = presentsPool.back();
  if (!presentSkins.empty())
    present->Get<SpriteRenderer>()->sprite =
        presentSkins[Random::Shared().Range(0, static_cast<int>(presentSkins.size()))];
  return present;
}

int LevelPresentsControll::GetCountActivePresents() const {
  return static_cast<int>(
      std::ranges::count_if(presentsPool, [](const auto& present) { return present && present->object.IsActive(); }));
}

}  // namespace Logic::Global

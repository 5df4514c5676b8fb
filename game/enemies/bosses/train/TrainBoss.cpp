/*
 * Conducts a train of wagons that run themselves, and decides which of them come on show. A wagon
 * reports by its index when it starts its charge or is destroyed; the first report marks it in
 * stageControlDeactivated and brings on the next. The train is lost when every wagon is destroyed.
 * InitializeWeapon has to run first, as it hands out the indices and sizes the flags.
 */
#include "game/enemies/bosses/train/TrainBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/train/TrainBossStageBase.h"
#include "game/meta/progression/AchievementType.h"

namespace Logic::Weapon {

void TrainBoss::FillWeaponParts() {
  WeaponGeneric::FillWeaponParts();
  listOfCharacters = GetAllBelow<Character::CharacterBase>();
}

void TrainBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                 ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  stageControlDeactivated.assign(listOfWeaponStages.size(), false);
  for (int i = 0; i < std::ssize(listOfWeaponStages); i++)
    listOfWeaponStages[i]->InitializeStage(i, *this, projectileControl);
  for (const auto& character : listOfCharacters) character->InitCharacter(*this);
}

void TrainBoss::SetCatapultName(const std::string& name) {
  SelfLedBoss::SetCatapultName(name);
  for (const auto& wagon : listOfWeaponStages) wagon->SetWeaponName(name);
}

void TrainBoss::SpawnWeapon() {
  // Clearing BossIsShowed lets the boss be announced again when its stopping wagon next comes into
  // view.
  IsGameEnded = BossIsShowed = false;
  stageControlDeactivated.assign(listOfWeaponStages.size(), false);
  for (const auto& character : listOfCharacters) character->ResetCharacter();
  for (const auto& wagon : listOfWeaponStages) wagon->ResetStage();
  WeaponGeneric::SpawnWeapon();
  SoundsManager::PlaySound("BossTrain_Whistle");
  BossMusic::Start();
}

void TrainBoss::OnEnabled() {
  WeaponGeneric::OnEnabled();
  EventManager::gameEnded.Add(this, &TrainBoss::GameEnded);
  EventManager::continueLevel.Add(this, &TrainBoss::GameContinued);
}

void TrainBoss::OnDisabled() {
  WeaponGeneric::OnDisabled();
  EventManager::gameEnded.Remove(this, &TrainBoss::GameEnded);
  EventManager::continueLevel.Remove(this, &TrainBoss::GameContinued);
  // No frame follows to notice that the train has stopped, so the loop is ended here.
  SetMovementSound(false);
}

void TrainBoss::StartWeaponMoving(float, float) {
  for (const auto& wagon : listOfWeaponStages) wagon->StartStageMovement();
  firstStageIndex = 0;
  lastStageIndex = 1;
  // The first two wagons open the fight. A train of fewer than two would throw in SetBossStopper.
  SetBossStopper(1);
}

void TrainBoss::StopWeaponMoving() {
  for (const auto& wagon : listOfWeaponStages) wagon->StopStageMovement();
}

void TrainBoss::SetBossStopper(int index) {
  // Wagons up to the index may shoot. The one at the index halts the whole train once its stopper
  // is in view.
  for (int i = 0; i <= index; i++) listOfWeaponStages.at(i)->SetStageAsActive();
  listOfWeaponStages[index]->SetAsLastStage();
}

void TrainBoss::StageCharging(int stageIndex) {
  // A wagon that charges and is then destroyed reports twice, but must bring on only one
  // successor.
  if (stageControlDeactivated.at(stageIndex)) return;
  stageControlDeactivated[stageIndex] = true;
  ShowNextStage();
}

void TrainBoss::StageDestroyed(int stageIndex) {
  // The reporting wagon already counts as destroyed here, so the last one ends the train instead
  // of calling for another.
  if (std::ranges::all_of(listOfWeaponStages, [](const auto& wagon) { return wagon->IsDestroyed(); }))
    WeaponDestroyed();
  else
    StageCharging(stageIndex);
}

// A front wagon that still fights keeps its place, and the others close up behind it.
void TrainBoss::ShowNextStage() {
  int count = static_cast<int>(listOfWeaponStages.size());
  bool isFrontGone = stageControlDeactivated[firstStageIndex];
  // With wagons 0 and 1 on show, losing 0 makes 1 the front and 2 the last. Losing 1 instead
  // leaves 0 in front and also brings on 2.
  if (isFrontGone) firstStageIndex = lastStageIndex;
  for (int i = 0; i < count; i++)
    if (!stageControlDeactivated[i] && (isFrontGone || i != firstStageIndex))
      listOfWeaponStages[i]->StartStageMovement();
  lastStageIndex = std::min(lastStageIndex + 1, count - 1);
  // At the end of the train there may be no successor: if 2 and 3 are on show and 3 drops out, the
  // index stays at 3, which is gone, so 2 becomes the stopper.
  if (stageControlDeactivated[lastStageIndex]) lastStageIndex = firstStageIndex;
  SetBossStopper(lastStageIndex);
}

void TrainBoss::OnFrame() { SetMovementSound(!isDestroyed && !IsGameEnded && CheckAnyPartIsMoving()); }

bool TrainBoss::CheckAnyPartIsMoving() const {
  return std::ranges::any_of(listOfWeaponStages, [](const auto& wagon) { return wagon->StageIsMoving(); });
}

void TrainBoss::SetMovementSound(bool on) {
  // OnFrame calls this every frame, so the loop is touched only when the state changes.
  if (std::exchange(movementSoundEnabled, on) == on) return;
  if (on)
    SoundsManager::PlayLoop("BossTrain_Movement", object.Id());
  else
    SoundsManager::StopSound("BossTrain_Movement", object.Id());
}

void TrainBoss::WeaponDestroyed() {
  // Set before anything else, so that a second call cannot count the kill again.
  if (std::exchange(isDestroyed, true)) return;
  WeaponGeneric::WeaponDestroyed();
  BossEnd::CountKill(*this, AchievementType::BossTrainKill);
  SetMovementSound(false);
  BossMusic::Stop();
}

void TrainBoss::GameEnded(bool isWin) {
  IsGameEnded = true;
  SetMovementSound(false);
  for (const auto& wagon : listOfWeaponStages) wagon->StopWeaponShooting();
  // After a win the music is left alone here; WeaponDestroyed has its own stop.
  if (!isWin) BossMusic::StopSoon();
}

}  // namespace Logic::Weapon

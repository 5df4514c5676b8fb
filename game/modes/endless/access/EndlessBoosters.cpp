// The module keeps the boosters of the stairs from run to run.
#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/access/EndlessFile.h"

using Logic::Boosters::EndlessBoosterActivator;

namespace {
auto BoosterFile() { return EndlessFile<EndlessBoosterActivator::Save>("Boosters.json"); }
}  // namespace

void EndlessAccessModule::CheckBoosterSave() {
  // No value comes back when there is nothing to read, and the activator then starts from an empty
  // save.
  auto saved = BoosterFile().ReadSaveFile();
  boosterActivator = std::make_shared<EndlessBoosterActivator>(saved.value_or(EndlessBoosterActivator::Save()),
                                                               [this] { BoosterProgress(); });
}

void EndlessAccessModule::CreateNewBoosterSave() {
  boosterActivator = std::make_shared<EndlessBoosterActivator>();
  boosterActivator->SetCallback([this] { BoosterProgress(); });
  // Written at once, without the delay, so the file no longer holds the old boosters.
  SaveBoosters();
}

void EndlessAccessModule::AddBooster(BoosterId id, const std::vector<BoosterScope>& scopes) {
  // Before the module is ready there is no activator, and the booster is dropped.
  if (!boosterActivator) return;
  boosterActivator->AddBooster(id, scopes);
  BoosterProgress();
}

// Each call starts the wait of saveDelay anew, so a burst of changes makes one write: changes at 0
// and 2 seconds are written at 5. OnPause writes earlier if a save is still waiting.
void EndlessAccessModule::BoosterProgress() {
  boosterSave.Kill();
  boosterSave = CallAfter(saveDelay, Clock::Real, this, [this] { SaveBoosters(); });
}

void EndlessAccessModule::EndlessModeEntered() {
  if (boosterActivator) boosterActivator->ActivateAllPossibleBoosters();
}

void EndlessAccessModule::OverrideBooster(const EndlessBoosterActivator* activator) {
  // Copied out before anything is disposed of, so the argument may even be the module's own
  // activator.
  auto next = activator ? std::optional(activator->ToSave()) : std::nullopt;
  if (boosterActivator) boosterActivator->Dispose();
  BoosterFile().DeleteSaveFile();
  // With no activator, a save that is still waiting writes nothing and can't replace the file
  // written below.
  boosterActivator = nullptr;
  if (next) BoosterFile().WriteSaveFile(*next);
}

void EndlessAccessModule::SaveBoosters() {
  boosterSave.Kill();
  if (boosterActivator) BoosterFile().WriteSaveFile(boosterActivator->ToSave());
}

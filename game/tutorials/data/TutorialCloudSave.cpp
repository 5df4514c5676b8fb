/*
 * Carries completed tutorials between a saved record and the tutorial manager, replacing the
 * record's whole list on each collection.
 */
#include "game/tutorials/data/TutorialCloudSave.h"

#include "game/tutorials/TutorialSystemManager.h"

namespace GameTutorial::Data {

void TutorialCloudSave::CollectData() { items = TutorialSystemManager::Instance().CollectData(); }
void TutorialCloudSave::OverwriteData() const { TutorialSystemManager::Instance().OverwriteData(items); }

}  // namespace GameTutorial::Data

/*
 * Builds the tables in which sounds are looked up by name: one of the packaged files, grouped by
 * folder, and one group for each type of bundle. The packaged table is refilled in one go, while a
 * bundle's is gathered over many frames in a local list and put in place at the end. For testers,
 * testSoundIndex walks through one packaged folder; the steps move it without looking, and
 * SetSoundTest brings it back into range.
 */
#include <filesystem>

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/bundle/AssetBundleSoundData.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/content/Content.h"

namespace {
// The pointer leads into the table itself, so it holds only until the table is next changed.
const SoundData* FindSoundData(const std::vector<SoundData>& table, const std::string& name) {
  auto found = std::find_if(table.begin(), table.end(), [&](const SoundData& sound) { return sound.CheckName(name); });
  return found == table.end() ? nullptr : &*found;
}
}  // namespace

void SoundsManager::LoadAllSoundData() {
  std::map<std::string, std::vector<Ref<Sound>>> folders;
  for (const Ref<Sound>& clip : Content::LoadAll<Sound>("")) {
    // Only the innermost folder counts: "Hits/WoodHit/a.ogg" is filed under "WoodHit", together
    // with any other folder of that name.
    std::string name = std::filesystem::path(clip->file).parent_path().filename();
    folders[name].push_back(clip);
    if (Contains(loadSounds, name)) clip->Decoded();
  }
  loadedSoundData.clear();
  for (const auto& [name, clips] : folders) loadedSoundData.push_back({name, clips});
}

void SoundsManager::NewBundleDataLoaded(Ref<AssetBundleSoundData> data, AssetBundleType type) {
  StartRoutine(ImportBundleSounds(data, type));
}

Routine SoundsManager::ImportBundleSounds(Ref<AssetBundleSoundData> data, AssetBundleType type) {
  auto isOfType = [type](const SoundDataBundleGroup& group) { return group.IsEqualType(type); };
  std::erase_if(bundleSounds, isOfType);
  co_await RealSeconds(0.01f);
  std::vector<SoundData> imported;
  for (int i = 0; i < data->Length(); i++) {
    co_await NextFrame();
    // A name that the bundle lists again is skipped; its first entry has already brought the
    // clips.
    if (FindSoundData(imported, data->GetSoundName(i))) continue;
    co_await NextFrame();
    imported.push_back({data->GetSoundName(i), data->GetAllClips(i)});
  }
  std::erase_if(bundleSounds, isOfType);  // another import of it may have ended meanwhile
  bundleSounds.push_back({type, std::move(imported)});
}

Ref<Sound> SoundsManager::LoadAsync(const std::string& name) {
  Ref<Sound> clip = Content::Load<Sound>(name);
  if (clip) clip->Decoded();
  return clip;
}

int SoundsManager::GetSoundsFilesAmount(const std::string& soundName) {
  return static_cast<int>(Content::LoadAll<Sound>(soundName).size());
}

std::string SoundsManager::NextTestSound(const std::string& soundName) {
  testSoundIndex++;
  return SetSoundTest(soundName);
}

std::string SoundsManager::PrevTestSound(const std::string& soundName) {
  testSoundIndex--;
  return SetSoundTest(soundName);
}

// Its source belongs to no group of the mixer, so it is heard while the game is muted too.
std::string SoundsManager::SetSoundTest(const std::string& soundFolderName) {
  const SoundData* sound = FindSoundData(loadedSoundData, soundFolderName.empty() ? "TestSounds" : soundFolderName);
  if (!sound) {
    StopTestSound();
    return "";
  }
  // Wraps round at both ends. With 3 files, a step on from 2 gives 3 and so 0, and a step back
  // from 0 gives -1 and so 2. After PlayerClosed has set -1, the first step on gives 0.
  if (testSoundIndex >= sound->GetSoundsCount()) testSoundIndex = 0;
  if (testSoundIndex < 0) testSoundIndex = sound->GetSoundsCount() - 1;
  Ref<Sound> clip = sound->childsAudioClip[static_cast<size_t>(testSoundIndex)];
  if (!soundTestObject)
    soundTestObject = SceneObject::Create(parentNameSounds + clip->Name(), transform).Add<AudioSource>();
  soundTestObject->clip = clip;
  soundTestObject->volume = 1;
  soundTestObject->Play();
  return clip->Name();
}

void SoundsManager::PlayTestSound() {
  if (testSoundIndex != -1 && soundTestObject) soundTestObject->Play();
}

void SoundsManager::StopTestSound() {
  if (soundTestObject) soundTestObject->Stop();
}

void SoundsManager::PlayerClosed() {
  testSoundIndex = -1;
  StopTestSound();
}

#include "game/core/sound/BackgroundMusicStack.h"

#include "game/data/progress/DataManager.h"
#include "runtime/content/Content.h"

std::vector<BackgroundMusicStack::Request>::iterator BackgroundMusicStack::Find(int key) {
  return std::find_if(requests.begin(), requests.end(), [&](const Request& request) { return request.key == key; });
}

bool BackgroundMusicStack::PlayMusic(int key, const std::string& musicName, float volume) {
  if (Find(key) != requests.end()) return false;
  requests.push_back({key, musicName, volume});
  return true;
}

bool BackgroundMusicStack::StopMusic(int key) {
  auto request = Find(key);
  if (request == requests.end()) return false;
  requests.erase(request);
  return true;
}

void BackgroundMusicStack::MoveTo(int key) {
  auto request = Find(key);
  if (request != requests.end()) requests.erase(request + 1, requests.end());
}

void BackgroundMusicStack::Advance(SceneObject& player) {
  bool isOn = !requests.empty() && Logic::Global::DataManager::GetMusicState();
  if (isOn && !sources[requests.back().musicName]) Begin(requests.back().musicName, player);
  for (const auto& [musicName, source] : sources) {
    if (!source) continue;
    float volume = isOn && musicName == requests.back().musicName ? requests.back().volume : 0;
    source->volume = MoveTowards(source->volume, volume, Time::realFrame);
    if (source->volume > 0)
      source->Resume();
    else
      source->Pause();
  }
}

void BackgroundMusicStack::Begin(const std::string& musicName, SceneObject& player) {
  Ref<AudioSource> source = player.Add<AudioSource>();
  source->clip = Content::Load<Sound>(musicName + "/background");
  source->loop = true;
  source->volume = 0;
  source->Play();
  sources[musicName] = source;
}

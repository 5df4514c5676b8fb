#pragma once
#include "game/data/files/SafeJsonFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

// Owns the save file of one kind of customization, and merges a burst of changes into one write.
template <class T>
class CustomizationContainerItem {
 public:
  static constexpr bool UseCryptography = true;

  CustomizationContainerItem(const CustomizationContainerItem&) = delete;
  virtual ~CustomizationContainerItem() { saveTween.Kill(); }

  T& Item() { return item; }

  // In 2 s, or without the pause at the next update; either way in place of a write that was still waiting.
  void SaveItem(bool usePause) {
    saveTween.Kill();
    isUnsaved = true;
    saveTween = CallAfter(usePause ? saveTweenDelay : 0, Clock::Real, [this] { Write(); });
  }

  // For what must not wait: a purchase, or the application's last moment.
  void WritePending() {
    saveTween.Kill();
    if (isUnsaved) Write();
  }

  void OverrideSave(std::optional<T> newItem) {
    item = std::move(newItem).value_or(T());
    SaveItem(true);
  }

 protected:
  CustomizationContainerItem(const std::string& fileName, const std::string& hashName)
      : json(std::filesystem::path(Saved::Folder()) / "Common/Data/Customize" / (fileName + ".dat"), false) {
    json.SetCryptographyUsage(UseCryptography);
    json.SetCheckFileHash(true, hashName);
    ReadJson();
  }

 private:
  static constexpr float saveTweenDelay = 2;

  void ReadJson() {
    std::optional<T> saved = json.ReadSaveFile();
    if (!saved) json.PutAside();
    item = std::move(saved).value_or(T());
  }

  void Write() {
    json.WriteSaveFile(item);
    isUnsaved = false;
  }

  T item;
  SafeJsonFile<T> json;
  Tween saveTween;
  bool isUnsaved = false;
};

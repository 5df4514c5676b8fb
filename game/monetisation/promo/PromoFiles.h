#pragma once
#include <optional>
#include <string>

#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/Ref.h"

class Sprite;

// What all promotions of other games share: their documents and pictures, kept in the player's data folder. Names come
// from a downloaded document, so none is trusted to be a plain one.
namespace PromoFiles {
constexpr size_t documentLimit = 256'000, pictureLimit = 8'000'000;
constexpr uint32_t mostPixelsAside = 2048;
constexpr int mostAttempts = 2;  // at a document, in one run
constexpr float retrySeconds = 30;

// An address without a scheme is a file below content/.
std::string FullAddress(const std::string& address);
bool CanReach(const std::string& address);
// Pictures come from outside, so none may be one of the device's own files.
bool IsPictureAddress(const std::string& address);

bool Write(const std::string& file, const std::string& bytes);
std::optional<std::string> Read(const std::string& file);
std::string PictureFile(const std::string& folder, const std::string& nameGame);
Ref<Sprite> LoadPicture(const std::string& file);  // none when it is missing, no picture, or too large

TimeSpan TimeUntilDue(const std::string& key);  // zero when no date is noted
void SetDueInDays(const std::string& key, int days);

bool IsPackageName(const std::string& name);
void OpenStorePage(const std::string& packageName);
}  // namespace PromoFiles

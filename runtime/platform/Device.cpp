/*
 * Answers the game's questions about a desktop device through SDL, the list of network interfaces
 * and the file system.
 */
#include "runtime/platform/Device.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <filesystem>

#include <map>

SystemLanguage Device::Language() {
  using enum SystemLanguage;
  static const std::map<std::string, SystemLanguage> byCode = {
      {"ar", Arabic},  {"be", Belarusian}, {"en", English},  {"fr", French},    {"de", German},
      {"hi", Hindi},   {"it", Italian},    {"ja", Japanese}, {"pl", Polish},    {"pt", Portuguese},
      {"ru", Russian}, {"es", Spanish},    {"tr", Turkish},  {"uk", Ukrainian}, {"vi", Vietnamese}};
  SDL_Locale* liked = SDL_GetPreferredLocales();
  // Only the first locale, the most preferred, is looked up; no list, or a language that the map
  // lacks, ends as Unknown. The search must come before the list is freed, while its result points
  // into the static map and stays good.
  auto known = liked && liked->language ? byCode.find(liked->language) : byCode.end();
  SDL_free(liked);
  return known == byCode.end() ? Unknown : known->second;
}

void Device::KeepScreenAwake(bool awake) {
  if (awake)
    SDL_DisableScreenSaver();
  else
    SDL_EnableScreenSaver();
}

void Device::CopyToClipboard(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

void Device::OpenAddress(const std::string& address) {
  if (!address.empty()) SDL_OpenURL(address.c_str());
}

int Device::MemoryInMegabytes() { return SDL_GetSystemRAM(); }

bool Device::HasNetwork() {
  ifaddrs* all = nullptr;
  if (getifaddrs(&all) != 0) return false;
  bool found = false;
  // One running interface besides loopback is enough; that does not show that the internet can be
  // reached.
  for (ifaddrs* one = all; one; one = one->ifa_next)
    found = found || ((one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK));
  freeifaddrs(all);
  return found;
}

// On a desktop, whatever can be launched has an entry of its name.
bool Device::IsAppInstalled(const std::string& packageName) {
  const char* home = SDL_getenv("HOME");
  // Given an error code, exists returns false for a folder that it can't read, where it would
  // otherwise throw.
  std::error_code unreadable;
  for (const std::string& folder : {std::string(home ? home : "") + "/.local/share", std::string("/usr/share")})
    if (std::filesystem::exists(folder + "/applications/" + packageName + ".desktop", unreadable)) return true;
  return false;
}

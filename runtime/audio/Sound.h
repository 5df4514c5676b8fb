#pragma once
#include "runtime/content/Asset.h"

// A sound of content/Sounds, decoded when it is first needed.
class Sound : public Asset {
 public:
  FIELDS(Sound, Asset)

  float Length();  // in seconds, at pitch 1

  // Stereo, as the mixer wants it.
  struct Samples;
  const std::shared_ptr<const Samples>& Decoded();
  void ReleaseData() override { samples = nullptr; }

 private:
  friend class SoundReader;
  std::string file;
  std::shared_ptr<const Samples> samples;
};

#pragma once
#include "runtime/content/Asset.h"

// A sound of content/Sounds, decoded when it is first needed.
class Sound : public Asset {
 public:
  FIELDS(Sound, Asset)

  // Two for each moment, left and right, in the mixer's rate.
  struct Samples {
    std::vector<int16_t> stereo;
    float Length() const;
  };
  const std::shared_ptr<const Samples>& Decoded();
  float Length() { return Decoded()->Length(); }  // in seconds, at pitch 1
  void ReleaseData() override { samples = nullptr; }

  std::string file;

 private:
  std::shared_ptr<const Samples> samples;
};

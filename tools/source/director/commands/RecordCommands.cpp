/*
 * Records the sound of each frame into a file, from the command until "off", another recording or
 * the end of the launch. The one optional recording is shared by these functions, and is empty
 * while nothing is recorded.
 */
#include <cstdio>
#include <optional>

#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"
#include "tools/source/director/ears/Recording.h"

namespace RecordCommands {

std::optional<Recording> recording;

void HearFrame() {
  if (recording) recording->HearFrame();
}

void End() {
  // The figures are read before the reset destroys the recording.
  if (recording) std::printf("heard in %s\n", recording->Figures().c_str());
  recording.reset();
}

void Record(Line& line) {
  // Ends a running recording first, so its figures are printed before a new file begins.
  End();
  if (!line.TakeIf("off")) recording.emplace(line.Take("the file").text);
}

const bool listens = (Director::frameEnded.Add(&HearFrame), Launches::ending.Add(&End), true);

const bool known = Commands::Add(
    "The recorder",
    {{"record", "FILE|off",
      "from now to the end of this launch, writes what is heard as WAV, the music left and all else right, and a line "
      "for each sound in a text beside it; then prints how loud it was",
      &Record}});

}  // namespace RecordCommands

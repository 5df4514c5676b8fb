/*
 * Puts the shared text on a card, which later calls use again while it is there. Of a file, the
 * path and subject are only noted.
 */
#include <stdexcept>

#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/platform/share/ShareService.h"

namespace {
// The stand-in "share": a card with the text that would be sent.
class LocalShare final : public ShareService, public StandIn {
 public:
  LocalShare() : StandIn("share") {}

  void ShareFile(const std::string& path, const std::string& subject, const std::string& text) override {
    Note("file " + path + " | " + subject + " | " + text);
    Show(text);
  }
  void ShareText(const std::string& text) override {
    // Comes before the note and the card, so a failed call changes neither. Sharing a file has no
    // such test.
    if (Fails()) throw std::runtime_error("the stand-in was told to fail");
    Note("text " + text);
    Show(text);
  }

 private:
  void Show(const std::string& text) {
    if (!card) card = StandInCard::Show("Share");
    if (card) card->subject->text = text;
  }

  Ref<StandInCard> card;
} localShare;
}  // namespace

ShareService& ShareService::Current() { return localShare; }

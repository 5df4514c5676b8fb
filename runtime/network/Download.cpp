/*
 * Fetches one address per object with libcurl on a detached thread. Thread and Download share a
 * Transfer: the thread fills it and then sets done, and the owner reads status, error and bytes
 * after that. Progress and the wish to give up are atomics, so they may cross over while it runs.
 */
#include "runtime/network/Download.h"

#include <curl/curl.h>

#include <atomic>
#include <thread>

namespace {
constexpr long longestSilence = 15;  // seconds
constexpr long mostRedirections = 5;
std::atomic<int> runningDownloads = 0;
}  // namespace

// Its thread alone touches the results until it has set "done".
struct Download::Transfer {
  std::string address;
  size_t sizeLimit = 0;
  std::atomic<bool> done = false, givenUp = false;
  std::atomic<float> progress = 0;
  long status = 0;
  std::string error, bytes;

  void Run() {
    std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), &curl_easy_cleanup);
    CURLcode result = curl ? Perform(curl.get()) : CURLE_FAILED_INIT;
    // A file has no response code, so status is still 0 after it has been read.
    if (result == CURLE_OK && status == 0) status = 200;
    // Take may already have left a more exact message than curl's.
    if (result != CURLE_OK && error.empty()) error = curl_easy_strerror(result);
    if (status >= 400) error = "HTTP status " + std::to_string(status);
    // A failed download shows no partial content, nor the body of an error page.
    if (!error.empty()) bytes.clear();
  }

  CURLcode Perform(CURL* curl) {
    curl_easy_setopt(curl, CURLOPT_URL, address.c_str());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https,file");
    curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");  // no server may point at the device's files
    curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(curl, CURLOPT_MAXREDIRS, mostRedirections);
    curl_easy_setopt(curl, CURLOPT_NOPROXY, "localhost,127.0.0.1");
    // Keeps curl from using signals, which do not go well with threads.
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT, longestSilence);
    // Together with the next option: less than a byte a second for 15 seconds ends the transfer.
    // The total time has no limit.
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, longestSilence);
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Take);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, &NoteProgress);
    curl_easy_setopt(curl, CURLOPT_XFERINFODATA, this);
    CURLcode result = curl_easy_perform(curl);
    curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
    return result;
  }

  static size_t Take(char* part, size_t, size_t size, void* self) {
    Transfer& transfer = *static_cast<Transfer*>(self);
    // The subtraction cannot wrap, as bytes never outgrows the limit. With a limit of 10 and 8
    // held, a part of 2 fits and one of 3 fails.
    if (size > transfer.sizeLimit - transfer.bytes.size()) {
      transfer.error = "more than " + std::to_string(transfer.sizeLimit) + " bytes";
      // Taking fewer bytes than offered makes curl stop with a write error.
      return 0;
    }
    transfer.bytes.append(part, size);
    return size;
  }

  static int NoteProgress(void* self, curl_off_t all, curl_off_t arrived, curl_off_t, curl_off_t) {
    Transfer& transfer = *static_cast<Transfer*>(self);
    // The total is 0 while it is unknown.
    if (all > 0) transfer.progress = static_cast<float>(arrived) / static_cast<float>(all);
    // Anything but 0 makes curl abort.
    return transfer.givenUp;
  }
};

Download::Download(std::string address, size_t sizeLimit) : transfer(std::make_shared<Transfer>()) {
  [[maybe_unused]] static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
  transfer->address = std::move(address);
  transfer->sizeLimit = sizeLimit;
  // Counted before the thread starts, so that FinishAll cannot miss it.
  runningDownloads++;
  // The thread's own pointer keeps the Transfer alive when the Download goes first.
  std::thread([transfer = transfer] {
    transfer->Run();
    // Set before the count drops, so whoever FinishAll releases finds the results ready.
    transfer->done = true;
    runningDownloads--;
    runningDownloads.notify_all();
  }).detach();
}

Download::~Download() { transfer->givenUp = true; }

std::string Download::AddressOfFile(const std::string& absolutePath) {
  constexpr const char* digits = "0123456789ABCDEF";
  std::string address = "file://";
  // Unsigned, so that bytes from 128 on index the digits correctly. A space is 32 and becomes %20.
  for (unsigned char letter : absolutePath) {
    if (std::isalnum(letter) || letter == '/' || letter == '.')
      address += static_cast<char>(letter);
    else
      address += {'%', digits[letter / 16], digits[letter % 16]};
  }
  return address;
}

void Download::FinishAll() {
  while (int running = runningDownloads) runningDownloads.wait(running);
}

bool Download::IsDone() const { return transfer->done; }
float Download::Progress() const { return Succeeded() ? 1 : transfer->progress.load(); }

const Download::Transfer& Download::Result() const {
  if (!IsDone()) throw std::logic_error("the download is not done yet");
  return *transfer;
}

int Download::Status() const { return static_cast<int>(Result().status); }
const std::string& Download::Error() const { return Result().error; }
const std::string& Download::Bytes() const { return Result().bytes; }

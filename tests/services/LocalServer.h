/*
 * Runs a one-thread HTTP server on a free loopback port for as long as the object lives. The
 * constructor listens before it starts the thread, so Address() can be used at once. Answer()
 * replaces the text that the thread sends, and a lock keeps the two apart.
 */
#pragma once
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <mutex>
#include <string>
#include <thread>

// Gives every HTTP request on this machine the same answer.
class LocalServer {
 public:
  LocalServer() {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    auto* address = reinterpret_cast<sockaddr*>(&place);
    // The port is still zero here, so the system picks a free one and getsockname writes it back.
    if (bind(door, address, size) || listen(door, 4) || getsockname(door, address, &size))
      throw std::runtime_error("no port for the server");
    port = ntohs(place.sin_port);
    thread = std::thread([this] { Serve(); });
  }
  ~LocalServer() {
    // Shutting the socket down makes the blocked accept fail, which ends the loop. Closing waits
    // for the join, so the thread cannot use a closed descriptor.
    shutdown(door, SHUT_RDWR);
    thread.join();
    close(door);
  }

  std::string Address() const { return "http://127.0.0.1:" + std::to_string(port) + "/file"; }
  // With bytes missing, it promises more than it sends.
  void Answer(const std::string& body, int status = 200, size_t missing = 0) {
    std::lock_guard guard(lock);
    // The length is that of the whole body: "12345" with 2 missing announces 5 bytes and sends
    // "123".
    answer = "HTTP/1.0 " + std::to_string(status) + " X\r\nContent-Length: " + std::to_string(body.size()) +
             "\r\n\r\n" + body.substr(0, body.size() - missing);
  }

  std::atomic<int> requests = 0;

 private:
  void Serve() {
    for (int client; (client = accept(door, nullptr, nullptr)) >= 0; close(client)) {
      char request[4096];
      if (recv(client, request, sizeof request, 0) <= 0) continue;
      requests++;
      std::lock_guard guard(lock);
      send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
    }
  }

  int door = socket(AF_INET, SOCK_STREAM, 0), port = 0;
  std::mutex lock;
  std::string answer;
  std::thread thread;
};

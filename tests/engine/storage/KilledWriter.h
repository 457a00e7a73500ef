#pragma once

#include <csignal>
#include <functional>

#include <sys/wait.h>
#include <unistd.h>

/// Runs `step(0)`, `step(1)`, ... in another process and kills that without warning once `count` steps were done.
/// Returns how many steps the process had finished.
inline int RunUntilKilled(int count, const std::function<void(int)>& step) {
    int ends[2];
    if (pipe(ends) != 0) return -1;
    pid_t writer = fork();
    if (writer == 0) {
        close(ends[0]);
        for (int i = 0;; ++i) {
            step(i);
            if (write(ends[1], "+", 1) != 1) _exit(1);
        }
    }
    close(ends[1]);
    int done = 0;
    char mark;
    while (done < count && read(ends[0], &mark, 1) == 1) ++done;
    kill(writer, SIGKILL);
    while (read(ends[0], &mark, 1) == 1) ++done;
    close(ends[0]);
    waitpid(writer, nullptr, 0);
    return done;
}

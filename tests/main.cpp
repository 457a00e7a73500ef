/*
 * Starts GoogleTest, sets the watch for throwing callbacks, and runs all tests.
 */
#include "tests/Thrown.h"

#include <gtest/gtest.h>

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    Thrown::Watch();
    return RUN_ALL_TESTS();
}

#pragma once

/// Ends the program at once, for libraries may wait for their threads: half a minute for the address of a server that
/// is still looked up, and on Windows for ever, because it ends the threads first.
[[noreturn]] void endProcess(int result);

// Every program that is built with the sanitizers reads these options at its start. ASAN_OPTIONS overrides
// them.

// The tests start the game some thousand times, and most of what a start costs is memory that is touched for
// the first time. So freed memory is used again after 16 MB, which is many frames later, and none is given
// back.
extern "C" const char* __asan_default_options() {
    return "handle_sigill=1:quarantine_size_mb=16:allocator_release_to_os_interval_ms=-1:"
           "max_uar_stack_size_log=16:malloc_context_size=12";
}

// Where there is a display SDL asks for the desktop's message bus, whose library keeps a buffer for ever.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libdbus-1.so\n";
}

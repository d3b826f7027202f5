#include "engine/app/SmoothFrames.h"

#include <malloc.h>
#include <memory>

#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/render/Texture.h"

namespace engine {

namespace {

// The system hands out memory page by page when it is first written, and that can be half of the work of
// opening a screen. So a worker writes to as much as the first minutes of play take, and the heap keeps it.
void WarmHeap(WorkerPool& workers) {
    constexpr int Size = 20 << 20;
    constexpr int Page = 4096;
    mallopt(M_MMAP_THRESHOLD, Size + Page);
    mallopt(M_TRIM_THRESHOLD, Size + Size / 2);
    workers.Run([block = std::make_unique_for_overwrite<char[]>(Size)] {
        volatile char* bytes = block.get();
        for (int at = 0; at < Size; at += Page) bytes[at] = 0;
    });
}

}  // namespace

void PrepareSmoothFrames(FrameLoop& frames) {
    Texture::SharpensLater = true;
    WarmHeap(frames.Workers());
}

}  // namespace engine

// Feeds the reader of project files with damaged ones. It is no part of the build; in the top folder:
//
//     mkdir -p build/fuzz/corpus
//     clang++ -std=c++20 -g -O1 -fPIC -fsanitize=fuzzer,address,undefined -Iapp $(pkg-config --cflags Qt6Gui) \
//         tests/fuzz/ProjectFileFuzz.cpp app/core/record/*.cpp \
//         app/patterns/{cells,colors,document,gif,json,projectfile,rendering}/*.cpp \
//         $(pkg-config --libs Qt6Gui) -o build/fuzz/projects
//     build/fuzz/projects -max_total_time=300 -timeout=5 build/fuzz/corpus tests/patterns/projectfile/found
//
// What it finds goes into that last folder, as small as possible (-minimize_crash=1), and is read by each test run.

#include "patterns/projectfile/ProjectFile.h"

extern "C" int LLVMFuzzerTestOneInput(const uchar *data, size_t size)
{
    const QByteArrayView file(data, qsizetype(size));
    try {
        const PatternDocument document = decodeProjectFile(file);
        const QByteArray copy = encodeProjectFile(document);
        if (!looksLikeProjectFile(file) || encodeProjectFile(decodeProjectFile(copy)) != copy)
            abort();
    } catch (const PxaFormatException &) {
        // the only way to refuse a file
    }
    return 0;
}

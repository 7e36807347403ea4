// Feeds the reader of project files with damaged ones. It is no part of the build and needs libclang-rt-dev. In the top
// folder:
//
//     mkdir -p build/fuzz/corpus
//     clang++ -std=c++20 -g -O1 -fPIC -fsanitize=fuzzer,address,undefined -Iapp $(pkg-config --cflags Qt6Gui) \
//         tests/fuzz/ProjectFileFuzz.cpp app/core/{json,record}/*.cpp \
//         app/patterns/{cells,colors,document,gif,projectfile,rendering}/*.cpp \
//         $(pkg-config --libs Qt6Gui) -o build/fuzz/projects
//     build/fuzz/projects -max_total_time=300 -timeout=10 build/fuzz/corpus
//
// What it finds becomes a case of ProjectFileTest, as small as possible.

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

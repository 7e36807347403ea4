/*
 * Supplies a small photo as bytes in memory, so that tests need no picture file beside the
 * program. The text is decoded anew at each call, and the caller gets an array of its own. Being
 * inline, the function can be included in several source files without being defined twice.
 */
#pragma once

#include <QByteArray>

/// A photo in HEIC, 8 pixels wide and 16 high: #DC3C32 above #285AC8. It was taken in Display P3, with the camera
/// turned to the right.
inline QByteArray phonePhoto()
{
    // The compiler joins the neighbouring literals into one string before fromBase64 sees it, so
    // their uneven lengths do not matter, but their order does. Four characters make three bytes;
    // one lost in the middle would shift the bits of what follows. By default fromBase64 skips
    // characters that it does not know and reports no error, so a damaged text would show only
    // later, when the picture is read.
    return QByteArray::fromBase64("AAAAHGZ0eXBoZWljAAAAAG1pZjFoZWljbWlhZgAAA5VtZXRhAAAAAAAAACFoZGxyAAAAAAAAAABwaWN0AAAA"
                                  "AAAAAAAAAAAAAAAAAA5waXRtAAAA"
                                  "AAACAAAAEGlkYXQAAAAAABAACAAAADhpbG9jAQAAAERAAAIAAQAAAAAAAAO5AAEAAAAAAAAArQACAAEAAAAA"
                                  "AAAAAQAAAAAAAAAIAAAAOGlpbmYA"
                                  "AAAAAAIAAAAVaW5mZQIAAAEAAQAAaHZjMQAAAAAVaW5mZQIAAAAAAgAAZ3JpZAAAAALAaXBycAAAApxpcGNv"
                                  "AAAAdmh2Y0MBA3AAAAAAAAAAAAAe"
                                  "8AD8/fj4AAAPAyAAAQAYQAEMAf//"
                                  "A3AAAAMAkAAAAwAAAwAeugJAIQABACpCAQEDcAAAAwCQAAADAAADAB6gIIEFluqumubgQEDAgAAAAwCAAAAD"
                                  "AIQiAAEABkQBwXPBiQAAABRpc3BlAAAAAAAAAEAAAABAAAAACWlyb3QDAAAAFGlzcGUAAAAAAAAACAAAABAA"
                                  "AAHdY29scnByb2YAAAHRAAAAAAJA"
                                  "AABtbnRyUkdCIFhZWiAAAAAAAAAAAAAAAABhY3NwAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAQAA9tYA"
                                  "AQAAAADTLVF0BgQAAAAAAAAAAAAA"
                                  "AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAlyWFlaAAAA8AAAABRnWFlaAAABBAAAABRi"
                                  "WFlaAAABGAAAABR3dHB0AAABLAAA"
                                  "ABRjcHJ0AAABQAAAAAxyVFJDAAABTAAAACBnVFJDAAABTAAAACBiVFJDAAABTAAAACBkZXNjAAABbAAAAGVY"
                                  "WVogAAAAAAAAg90AAD2+////vFhZ"
                                  "WiAAAAAAAABKvwAAsTcAAAq5WFlaIAAAAAAAACg7AAARCwAAyMtYWVogAAAAAAAA808AAQAAAAEWwnRleHQA"
                                  "AAAATi9BAHBhcmEAAAAAAAMAAAAC"
                                  "ZmYAAPKnAAANWQAAE9AAAApbZGVzYwAAAAAAAAALRGlzcGxheSBQMwAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA"
                                  "AAAAAAAAAAAAAAAAAAAAAAAAAAAA"
                                  "AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAQcGl4aQAAAAADCAgIAAAAHGlwbWEAAAAA"
                                  "AAAAAgABAoECAAIEAwSFhgAAABpp"
                                  "cmVmAAAAAAAAAA5kaW1nAAIAAQABAAAAtW1kYXQAAACpKAGvBjIaumWAXUOIm67///kq+y8q9EtXUs6X1FF/"
                                  "/ZP9T+JrIJDsLJvefdgqONV1EtQY"
                                  "T6CoBHTS6z6TGcTMActDtiFEEHhVeVSNAshvhD8wpAGwDIHXOJ3N3hF/"
                                  "d53QNC5jyaak8w+mggfeJ9xdfzPEAVV4AgI31Dr1uXF4DoB9rWUIoKKp"
                                  "MdHEKD5zRSpkhVHX8FT8Nlpq1eNSx/C9FFDkISjXG25+XA==");
}

#pragma once

#include <QImage>
#include <memory>

struct heif_context;
struct heif_image_handle;

/// A photo in HEIC, as many phones take them.
class HeicPhoto {
public:
    /// The bytes must outlive it.
    explicit HeicPhoto(const QByteArray &bytes);

    /// As it is shown; empty when the photo cannot be read.
    QSize size() const;
    /// As it is decoded, before it is cropped and turned.
    QSize wholeSize() const;
    /// Upright, in ARGB32 and its own colour space, or null.
    QImage read() const;

private:
    std::unique_ptr<heif_context, void (*)(heif_context *)> m_file;
    std::unique_ptr<const heif_image_handle, void (*)(const heif_image_handle *)> m_photo;
};

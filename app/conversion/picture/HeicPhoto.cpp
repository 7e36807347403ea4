#include "HeicPhoto.h"

#include <QColorSpace>
#include <QLibrary>
#include <libheif/heif.h>
#include <span>

/// A function of libheif. The library comes with the first photo, as it would take a tenth of the program's start.
#define HEIF(name) reinterpret_cast<decltype(&heif_##name)>(QLibrary::resolve("libheif", 1, "heif_" #name))

HeicPhoto::HeicPhoto(const QByteArray &bytes)
    : m_file(nullptr, HEIF(context_free))
    , m_photo(nullptr, HEIF(image_handle_release))
{
    if (!m_file.get_deleter()) // the library is missing
        return;
    m_file.reset(HEIF(context_alloc)());
    HEIF(context_read_from_memory_without_copy)(m_file.get(), bytes.data(), size_t(bytes.size()), nullptr);
    heif_image_handle *photo = nullptr;
    HEIF(context_get_primary_image_handle)(m_file.get(), &photo);
    // Without this figure there is nothing to decode, and some builds of the library end the program when they try.
    if (!photo || HEIF(image_handle_get_luma_bits_per_pixel)(photo) <= 0) {
        HEIF(image_handle_release)(photo);
        return;
    }
    m_photo.reset(photo);
    // What is coded may be larger than the file says, but only by a part of a block.
    const QSize whole = wholeSize();
    HEIF(context_set_maximum_image_size_limit)(m_file.get(), std::max(whole.width(), whole.height()) + 64);
}

QSize HeicPhoto::size() const
{
    return m_photo ? QSize(HEIF(image_handle_get_width)(m_photo.get()), HEIF(image_handle_get_height)(m_photo.get()))
                   : QSize();
}

QSize HeicPhoto::wholeSize() const
{
    return m_photo
        ? QSize(HEIF(image_handle_get_ispe_width)(m_photo.get()), HEIF(image_handle_get_ispe_height)(m_photo.get()))
        : QSize();
}

static QColorSpace colorSpaceOf(const heif_image_handle *photo)
{
    QByteArray profile(qsizetype(HEIF(image_handle_get_raw_color_profile_size)(photo)), 0);
    if (!profile.isEmpty()) {
        HEIF(image_handle_get_raw_color_profile)(photo, profile.data());
        return QColorSpace::fromIccProfile(profile);
    }
    heif_color_profile_nclx *named = nullptr;
    HEIF(image_handle_get_nclx_color_profile)(photo, &named);
    const bool isWide = named && named->color_primaries == heif_color_primaries_SMPTE_EG_432_1;
    HEIF(nclx_color_profile_free)(named);
    return isWide ? QColorSpace::DisplayP3 : QColorSpace::SRgb;
}

QImage HeicPhoto::read() const
{
    if (!m_photo)
        return {};
    const std::unique_ptr<heif_decoding_options, void (*)(heif_decoding_options *)> options(
        HEIF(decoding_options_alloc)(), HEIF(decoding_options_free));
    options->convert_hdr_to_8bit = true;
    heif_image *image = nullptr;
    HEIF(decode_image)(m_photo.get(), &image, heif_colorspace_RGB, heif_chroma_interleaved_RGBA, options.get());
    if (!image)
        return {};
    int stride = 0;
    uchar *const pixels = HEIF(image_get_plane)(image, heif_channel_interleaved, &stride);
    const auto release = [](void *image) { HEIF(image_release)(static_cast<heif_image *>(image)); };
    QImage picture(pixels, HEIF(image_get_primary_width)(image), HEIF(image_get_primary_height)(image), stride,
                   QImage::Format_ARGB32, release, image);
    // In their place, as a copy would take as much memory again.
    for (int y = 0; y < picture.height(); ++y) {
        uchar *const line = pixels + qsizetype(y) * stride;
        for (QRgb &pixel : std::span(reinterpret_cast<QRgb *>(line), picture.width())) {
            const auto *const bytes = reinterpret_cast<const uchar *>(&pixel);
            pixel = qRgba(bytes[0], bytes[1], bytes[2], bytes[3]);
        }
    }
    picture.setColorSpace(colorSpaceOf(m_photo.get()));
    return picture;
}

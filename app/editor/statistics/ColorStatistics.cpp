#include "ColorStatistics.h"

#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/texts/Clipboard.h"
#include "components/texts/LanguageController.h"
#include "core/files/FileNames.h"
#include "core/tasks/InBackground.h"
#include "editor/statistics/ColorNames.h"
#include "editor/statistics/SeenColors.h"
#include "patterns/colors/HexColor.h"

#include <QBuffer>
#include <QCoro/QCoroSignal>
#include <QQuickItemGrabResult>

void ColorStatistics::componentComplete()
{
    m_canvas = m_drawing->size();
    runAlone(count());
}

QCoro::Task<> ColorStatistics::count()
{
    const QPointer self(this);
    const auto work = [layers = m_drawing->layers(), canvas = m_canvas, palette = m_drawing->colors()] {
        return seenColors(layers, canvas, palette);
    };
    const QList<SeenColor> seen = co_await inBackground(work);
    if (!self)
        co_return;
    const LanguageController &language = shared<LanguageController>();
    m_colors.emplace();
    for (const auto &[code, color, count] : seen)
        *m_colors += {code.isEmpty() ? language.translate(colorNameKey(color)) : code, hexOf(color), count};
    emit counted();
}

QVariantList ColorStatistics::colorsForQml() const
{
    return FieldForm<QList<ColorStatistic>>::show(m_colors.value_or(QList<ColorStatistic>())).toList();
}

QString ColorStatistics::coverage() const
{
    qint64 painted = 0;
    for (const ColorStatistic &color : m_colors.value_or(QList<ColorStatistic>()))
        painted += color.count;
    const double cells = double(m_canvas.width()) * m_canvas.height();
    return QString::number(double(painted) / cells * 100, 'f', 1) + '%';
}

void ColorStatistics::copy() const
{
    QString text;
    for (const ColorStatistic &color : m_colors.value_or(QList<ColorStatistic>()))
        text += QString("%1 %2 (%3)\n").arg(color.name).arg(color.count).arg(color.color.sliced(1));
    if (text.isEmpty())
        return;
    Clipboard().copy(text);
    tell("editorStatisticsCopied");
}

/// Three times as large as on the screen, unless no graphics card could paint that.
static QSize pictureSize(QSizeF view)
{
    constexpr double largest = 8192;
    return (view * std::min(3.0, largest / std::max(view.width(), view.height()))).toSize();
}

void ColorStatistics::savePicture(QQuickItem *view)
{
    saving->run(
        [this, view]() -> QCoro::Task<SaveResult> {
            PlatformFileIo &files = shared<PlatformFileIo>();
            const auto grabbed = view->grabToImage(pictureSize(view->size()));
            if (!grabbed)
                throw Failure("the statistics cannot be painted", "fileNotSaved");
            co_await qCoro(grabbed.get(), &QQuickItemGrabResult::ready);
            const auto encode = [image = grabbed->image()] {
                QBuffer file;
                image.save(&file, "PNG");
                return file.data();
            };
            const QByteArray png = co_await inBackground(encode);
            if (png.isEmpty())
                throw Failure("the picture of the statistics is empty", "fileNotSaved");
            co_return co_await files.saveBytes(png, "png", timestampedFileName("color_stats"));
        },
        [this](const SaveResult &result) {
            if (result.saved)
                showSavedFile(shared<Layers>(), shared<LanguageController>(), "editorStatisticsSaved", result);
        });
}

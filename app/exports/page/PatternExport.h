#pragma once

#include "components/fonts/PixelFont.h"
#include "components/pages/PersonalObject.h"
#include "exports/page/ExportPlan.h"

#include <QTimer>
#include <atomic>

/// A pattern on its way into a file: what the user can choose, how it looks, and saving it.
class PatternExport : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString title READ title NOTIFY opened)
    /// {id, label} of each kind, with the key of its text.
    Q_PROPERTY(QVariantList kinds READ kinds NOTIFY opened)
    Q_PROPERTY(int current READ current WRITE choose NOTIFY changed)

    Q_PROPERTY(ExportOptions options READ options NOTIFY changed)
    Q_PROPERTY(BlueprintExportSettings sheet READ sheet NOTIFY changed)
    /// The name of the pattern.
    Q_PROPERTY(QString name READ name NOTIFY opened)

    /// What the texts of a sheet are written in; empty for the program's own font.
    Q_PROPERTY(QString fontName READ fontName NOTIFY changed)

    /// Null while there is none.
    Q_PROPERTY(QImage preview READ preview NOTIFY previewChanged)
    Q_PROPERTY(QSizeF previewSize READ previewSize NOTIFY previewChanged)
    Q_PROPERTY(bool isDrawing MEMBER m_isDrawing NOTIFY previewChanged)
    Q_PROPERTY(bool hasFailed MEMBER m_hasFailed NOTIFY previewChanged)

    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)
    /// How much of the file is made, up to 1.
    Q_PROPERTY(double progress MEMBER m_progress NOTIFY progressed)

public:
    explicit PatternExport(QObject *parent = nullptr);
    ~PatternExport() override { cancelSaving(); }

    QString title() const { return m_group.titleKey; }
    QVariantList kinds() const;
    int current() const { return m_current; }
    void choose(int kind);
    const ExportOptions &options() const { return m_options[m_current]; }
    const BlueprintExportSettings &sheet() const { return m_sheet; }
    QString name() const { return m_document.name; }
    QString fontName() const { return font().value_or(PixelFont()).name; }
    QImage preview() const { return m_film.picture(); }
    QSizeF previewSize() const { return preview().size(); }

    /// Shows a PatternDocument in the kinds of a group: "animation", "image" or "blueprint".
    Q_INVOKABLE void open(const QVariant &document, const QString &group);

    /// Takes the options that are given: change({pixelSize: 8}).
    Q_INVOKABLE void change(const QJsonObject &options);
    Q_INVOKABLE void changeSheet(const QJsonObject &settings);
    /// Takes what the sheet tells of its maker, which then holds for all sheets.
    Q_INVOKABLE void changeWatermark(const QJsonObject &settings);

    PageAction *const saving = new PageAction(this);
    /// Makes the file, asks for a place, writes it there, and tells the user.
    Q_INVOKABLE void save();
    /// Until the file is made.
    Q_INVOKABLE void cancelSaving();

signals:
    void opened();
    void changed();
    void previewChanged();
    void progressed();

protected:
    void forgetUser() override;

private:
    const ExportKind &kind() const { return m_group.kinds[m_current]; }
    void readChoices();
    void storeChoices();
    ExportPlan plan() const;
    /// The chosen one, once the server has told which there are.
    std::optional<PixelFont> font() const;
    /// Gets what a sheet shows besides the pattern, and draws again with it.
    [[nodiscard]] QCoro::Task<> loadFont();
    [[nodiscard]] QCoro::Task<> loadAvatar();

    void drawSoon(int milliseconds);
    [[nodiscard]] QCoro::Task<> draw();
    [[nodiscard]] QCoro::Task<QByteArray> makeFile();
    [[nodiscard]] QCoro::Task<> saveFile();
    void showProgress(double progress);

    ExportGroup m_group = exportGroup({});
    int m_current = 0;
    /// Of each kind.
    QList<ExportOptions> m_options{{}};
    BlueprintExportSettings m_sheet;
    QString m_fontFamily;
    QImage m_avatar;
    PatternDocument m_document;
    /// Known with the first preview.
    std::optional<ExportSource> m_source;

    PreviewFilm m_film;
    bool m_isDrawing = false;
    bool m_hasFailed = false;
    QTimer m_pause;
    /// The number of the newest preview that is wanted.
    int m_wanted = 0;

    double m_progress = 0;
    /// Of the file that is being made. Its maker looks there from time to time.
    std::shared_ptr<std::atomic_bool> m_isCanceled;
};

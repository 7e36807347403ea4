#pragma once

#include "components/pages/PageObject.h"
#include "core/tasks/RunAlone.h"
#include "tasks/viewer/PlacesOnBoards.h"
#include "tasks/viewer/board/BoardPattern.h"
#include "tasks/viewer/settings/ViewerDisplay.h"

#include <QTimer>

/// The pattern that the user follows bead by bead: one of the library, of a bead task or of the community. It comes
/// back as he left it.
class BeadViewer : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(State state MEMBER m_state NOTIFY changed)
    /// The key of the text that tells why there is no pattern.
    Q_PROPERTY(QString failure MEMBER m_failure NOTIFY changed)
    Q_PROPERTY(QString name READ name NOTIFY changed)
    Q_PROPERTY(BoardPattern pattern READ pattern NOTIFY changed)
    /// Each a BoardColor.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)
    Q_PROPERTY(ViewerDisplay *display READ display CONSTANT)

    /// The place of the colour that stands out; -1 for none, also when the pattern lacks the one that the user chose.
    Q_PROPERTY(int selectedPlace READ selectedPlace NOTIFY selectedChanged)
    /// The BoardColor that stands out, or undefined.
    Q_PROPERTY(QVariant selected READ selected NOTIFY selectedChanged)
    /// The cell below the crosshair, or undefined.
    Q_PROPERTY(QVariant crosshair READ crosshair NOTIFY crosshairChanged)
    Q_PROPERTY(BoardSight sight READ sight WRITE setSight NOTIFY sightChanged)
    /// The document that is shown; empty for a pattern from elsewhere.
    Q_PROPERTY(QString documentId READ documentId NOTIFY changed)

public:
    enum State {
        Loading,
        Ready,
        NoDocuments, ///< in the library
        NothingChosen,
        Failed,
    };
    Q_ENUM(State)

    using PageObject::PageObject;
    ~BeadViewer() override;

    void classBegin() override;

    Q_INVOKABLE void openTask(const QString &id);
    Q_INVOKABLE void openArtwork(qint64 id);
    /// Shows a work that is here already, as a PatternDocument.
    Q_INVOKABLE void openPattern(const QVariant &document);
    /// Shows this pattern of the library. Without an id it is the one that was shown last, or lets the user choose one
    /// if there are several.
    Q_INVOKABLE void openLibrary(const QString &documentId = {});
    /// As the user chooses it: nothing that concerns the last one stays. Fetches it first if only the cloud has it.
    Q_INVOKABLE void chooseDocument(const QString &id);
    /// After a failure.
    Q_INVOKABLE void retry() { runAlone(m_source ? show(m_source) : followLibrary()); }

    QString name() const { return m_shown.name; }
    const BoardPattern &pattern() const { return m_shown.pattern; }
    QVariantList colors() const { return FieldForm<QList<BoardColor>>::show(pattern().colors).toList(); }
    ViewerDisplay *display() const { return m_display; }
    int selectedPlace() const;
    QVariant selected() const;
    QVariant crosshair() const;
    const BoardSight &sight() const { return m_place.sight; }
    void setSight(const BoardSight &sight);
    Q_INVOKABLE void showWhole() { setSight({}); }
    QString documentId() const { return m_shown.documentId; }

    /// An empty key shows all colours.
    Q_INVOKABLE void selectColor(const QString &key);
    /// Selects the next colour, or with -1 the one before. After the last one comes the first.
    Q_INVOKABLE void stepColor(int step);

    /// Outside the board is nowhere.
    Q_INVOKABLE void pointAt(const QPoint &cell);

signals:
    void changed();
    void selectedChanged();
    void crosshairChanged();
    void sightChanged();
    /// The user shall choose a document.
    void choiceWanted();

private:
    struct ShownPattern {
        /// Names it, wherever it comes from.
        QString board;
        QString documentId;
        QString name;
        BoardPattern pattern;
    };
    using Source = std::function<QCoro::Task<ShownPattern>()>;

    /// Keeps the present pattern until the other one is there.
    [[nodiscard]] QCoro::Task<> show(Source source);
    [[nodiscard]] QCoro::Task<ShownPattern> fetchTask(QString id);
    [[nodiscard]] QCoro::Task<ShownPattern> fetchArtwork(qint64 id);
    [[nodiscard]] QCoro::Task<ShownPattern> fetchDocument(QString id);
    void showDocument(const QString &id);
    [[nodiscard]] QCoro::Task<> fetchAndShow(QString id);
    /// Nothing that concerns the last one stays.
    void forgetDocument(const QString &nextId);
    [[nodiscard]] QCoro::Task<> followLibrary();
    void setState(State state, const QString &failure = {});
    void storePlace();

    State m_state = Loading;
    QString m_failure;
    Source m_source;
    int m_attempt = 0;
    ShownPattern m_shown;
    bool m_hasAskedForChoice = false;

    ViewerDisplay *m_display = nullptr;
    PlaceOnBoard m_place;
    /// Moving the board stores its place only at the end.
    QTimer m_pause;
};

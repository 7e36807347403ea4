#pragma once

#include "components/navigation/StillHere.h"
#include "components/pages/PageObject.h"
#include "editor/document/DocumentKeeper.h"

/// A document that is open in an editor page: opens and shows it, does what the user wants with it as a whole, and lets
/// him leave. What it asks and reports, it asks and reports itself. Its DocumentKeeper saves it.
class OpenDocument : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(State state READ state NOTIFY stateChanged)
    /// Why there is nothing to draw on.
    Q_PROPERTY(QString failure READ failure NOTIFY stateChanged)
    Q_PROPERTY(Drawing *drawing READ drawing CONSTANT)
    Q_PROPERTY(QString id READ id NOTIFY changed)
    /// With the size behind it: "Rose (29x29)".
    Q_PROPERTY(QString title READ title NOTIFY changed)
    /// "draft" or "done".
    Q_PROPERTY(QString designStage READ designStage NOTIFY changed)
    Q_PROPERTY(QString name READ name NOTIFY changed)
    Q_PROPERTY(bool isAnimated READ isAnimated NOTIFY changed)
    /// What the design stage and the community make of it, in words: "Draft".
    Q_PROPERTY(QString statusText READ statusText NOTIFY changed)
    /// See the function of this name.
    Q_PROPERTY(QString publishingTextKey READ publishingTextKey NOTIFY changed)
    /// Of its beads; empty when nobody has noted whose they are.
    Q_PROPERTY(QString brandKey READ brandKey NOTIFY changed)
    /// Its beads are not those that the user works with.
    Q_PROPERTY(bool hasOtherBeads READ hasOtherBeads NOTIFY changed)
    /// The library lacks something of it.
    Q_PROPERTY(bool hasUnsavedWork READ hasUnsavedWork NOTIFY worked)
    /// Leaving saves without a question, as long as that succeeds.
    Q_PROPERTY(bool savesWhenLeft MEMBER m_savesWhenLeft NOTIFY changed)

public:
    enum State { Loading, Missing, Ready };
    Q_ENUM(State)

    explicit OpenDocument(QObject *parent = nullptr);
    void classBegin() override;

    State state() const { return m_state; }
    QString failure() const { return m_failure; }
    Drawing *drawing() { return &m_drawing; }
    QString id() const { return m_document.id; }
    QString title() const;
    QString designStage() const { return nameOf(m_document.designStage); }
    QString name() const { return m_document.name; }
    bool isAnimated() const { return m_document.frames.size() > 1; }
    QString statusText() const;
    QString publishingTextKey() const { return ::publishingTextKey(m_document); }
    QString brandKey() const { return m_document.beadBrandKey.value_or(QString()); }
    bool hasOtherBeads() const;
    bool hasUnsavedWork() const;

    /// Opens a document of the library. One with other beads than the user's is shown to him in his first, unless he
    /// has chosen already.
    Q_INVOKABLE void open(const QString &docId, bool hasChosenBeads = false);
    /// Opens a PatternDocument that the library does not know yet. One from a file need not be saved before it
    /// changes.
    Q_INVOKABLE void openNew(const QVariant &document, bool isInFile = false);

    /// Saves and says so. A new document asks for its folder first.
    Q_INVOKABLE void save();
    /// Closes the page, after a question when something would be lost.
    Q_INVOKABLE void leave();
    /// Opens another document of the library in its place, in the same way. Fetches it first if only the cloud has it.
    Q_INVOKABLE void changeTo(const QString &docId, const QString &mode);
    /// Does what an entry of the editor's menu names, such as "clear".
    Q_INVOKABLE void runMenuAction(const QString &id);
    /// Shows the document in the colours of the user's beads, and goes on with those if he likes them.
    Q_INVOKABLE void adaptColors();

signals:
    void stateChanged();
    void changed();
    void worked();

private:
    [[nodiscard]] QCoro::Task<> load(QString id, bool hasChosenBeads);
    /// Shows what the library has or, if the user likes that better, the same in the colours of his beads.
    [[nodiscard]] QCoro::Task<> begin(PatternDocument document, bool hasChosenBeads);
    void show(const PatternDocument &document, const QList<EditorLayer> &layers);
    void becomeReady();
    /// Goes on with the colour that was last used in the document, if its palette has it.
    void takeColor();
    /// That of the palette, or else one that looks the same.
    std::optional<CellColor> inPalette(CellColor color) const;
    void rememberColor() const;

    [[nodiscard]] QCoro::Task<> openOther(QString docId, QString mode);
    /// Makes the page ask mayClose before it closes.
    void joinPage();
    [[nodiscard]] QCoro::Task<bool> mayClose();
    /// Saves or gives up what is not saved yet, as the user wants it. False when he would rather stay.
    [[nodiscard]] QCoro::Task<bool> settleUnsavedWork();

    // These answer whether the library has everything now. Failures are shown.
    /// Asks for the folder of a new document.
    [[nodiscard]] QCoro::Task<bool> saveInFolder();
    /// Saves until nothing is left of what was drawn meanwhile.
    [[nodiscard]] QCoro::Task<bool> saveEverything();
    /// False when the user would rather not save.
    [[nodiscard]] QCoro::Task<bool> chooseFolder();
    QString folderToOffer() const;

    [[nodiscard]] QCoro::Task<> saveAndTell();
    [[nodiscard]] QCoro::Task<> saveWithSettings();
    void tellSaved();
    [[nodiscard]] QCoro::Task<> clearCanvas();
    /// Shows the pattern as the files that it can become; see the groups of exports.
    [[nodiscard]] QCoro::Task<> openExport(QString group);
    [[nodiscard]] QCoro::Task<> markFinalized();
    /// The publishing form shows what the library has.
    [[nodiscard]] QCoro::Task<> saveAndPublish();
    [[nodiscard]] QCoro::Task<> adaptDrawing();
    /// Goes on with an adapted version of what is drawn.
    void takeAdapted(const PatternDocument &adapted, const QList<EditorLayer> &layers);

    StillHere m_isInFront;
    State m_state = Loading;
    QString m_failure;
    /// As the library has it, or would have it; what is drawn since is in the drawing.
    PatternDocument m_document;
    Drawing m_drawing;
    bool m_savesWhenLeft = false;
    std::unique_ptr<DocumentKeeper> m_keeper;
    bool m_isChoosingFolder = false;
};

#pragma once

#include "ai/jobs/AiRun.h"
#include "editor/ai/AiReference.h"
#include "editor/ai/AiResult.h"
#include "editor/ai/AiWords.h"
#include "editor/ai/CanvasChange.h"
#include "editor/ai/TargetRegion.h"
#include "editor/document/OpenDocument.h"

/// The AI at work on the picture in an editor: what the user wants of it, how far it is, and the result until he has
/// placed it. It goes on while he uses other tools. Once the editor has closed, its picture is in the history.
class AiWorkspace : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(OpenDocument *document MEMBER m_document NOTIFY changed)
    Q_PROPERTY(AiWords *words MEMBER m_words NOTIFY changed)
    Q_PROPERTY(AiReference *reference MEMBER m_reference NOTIFY changed)

    /// "generate" or an action of PixelTransform.
    Q_PROPERTY(QString mode MEMBER m_mode NOTIFY changed)
    Q_PROPERTY(int colorCount MEMBER m_colorCount NOTIFY changed)
    /// The layer that the AI changes; empty for all that can be seen.
    Q_PROPERTY(QString sourceLayerId MEMBER m_sourceLayerId NOTIFY changed)
    /// Each is {value, label}, with the id and the name.
    Q_PROPERTY(QVariantList layers READ layers NOTIFY layersChanged)
    /// What the user has chosen on the canvas, in cells; empty without anything.
    Q_PROPERTY(QRect selection READ selection NOTIFY selectionChanged)
    /// Where a picture is made.
    Q_PROPERTY(QRect region READ region NOTIFY selectionChanged)
    /// The key of the text that tells why the AI cannot do there what the user has set, or nothing.
    Q_PROPERTY(QString refusal READ refusal NOTIFY changed)

    /// What it does now, in words; empty while it rests.
    Q_PROPERTY(QString progress READ progress NOTIFY changed)
    /// There is a picture to place.
    Q_PROPERTY(bool hasResult READ hasResult NOTIFY changed)
    /// The user has not seen it yet.
    Q_PROPERTY(bool isResultNew MEMBER m_isResultNew NOTIFY changed)

public:
    /// Of a canvas on which it draws, in cells.
    enum Limit { ShortestSide = shortestAiSide };
    Q_ENUM(Limit)

    using PageObject::PageObject;
    void classBegin() override;
    void componentComplete() override;

    QVariantList layers() const;
    QRect selection() const;
    QRect region() const;
    QString refusal() const;
    QString progress() const;
    bool hasResult() const { return !m_result.isEmpty(); }
    const AiResult &result() const { return m_result; }
    Drawing &drawing() const { return *m_document->drawing(); }

    /// Does what the user has set, once nothing else is under way.
    Q_INVOKABLE void start();
    Q_INVOKABLE void giveUp() { m_run->giveUp(); }

    Q_INVOKABLE void showResult();
    /// Whether a dialog would come in between. He must have rested since the last call.
    Q_INVOKABLE bool isUserDrawing();
    /// Takes what the user has chosen in the history of the jobs.
    Q_INVOKABLE void takePending();
    /// It is placed, or nobody wants it.
    void forgetResult();

signals:
    void changed();
    void layersChanged();
    void selectionChanged();
    /// What is under way has to stop first, if the user wants that.
    void stopWanted();
    /// The user is to see the result.
    void resultWanted();

private:
    [[nodiscard]] QCoro::Task<> begin();
    [[nodiscard]] QCoro::Task<bool> mayBegin();

    /// What the user has set, and what is known of the result already. These throw a Failure when it cannot be done.
    QCoro::Task<AiRequest> wish(AiResult &result);
    QCoro::Task<AiRequest> description(QList<PixelColor> palette);
    QCoro::Task<AiRequest> conversion();
    QCoro::Task<AiRequest> change(AiResult &result);
    /// Of the text that tells that this takes longer than anybody waits.
    QString lateTextKey() const;
    /// The layers that the AI changes.
    QList<EditorLayer> sources() const;
    /// What the AI can fill of a region, or a bit more.
    QRect regionFor(const QRect &wanted);
    bool redrawsSelection() const { return m_mode == "edit" && !selection().isEmpty(); }
    CanvasChange plannedChange() const;
    /// Gives him the pen on a canvas that is too small now.
    void followSize();

    [[nodiscard]] QCoro::Task<> takePicture(AiPicture picture, AiResult result);
    /// Saving can give the document another id.
    void followDocument();

    QPointer<OpenDocument> m_document;
    QPointer<AiWords> m_words;
    QPointer<AiReference> m_reference;
    QString m_mode = "generate";
    int m_colorCount = 24;
    QString m_sourceLayerId;

    std::unique_ptr<AiRun> m_run;
    /// The texts for what it does, before the AI draws and then.
    QString m_preparingKey;
    QString m_drawingKey;
    /// Where it draws, in words.
    QString m_target;
    AiResult m_result;
    bool m_isResultNew = false;
    quint64 m_lastRevision = 0;
};

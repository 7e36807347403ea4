#pragma once

#include "beads/adaptation/AdaptDocument.h"
#include "components/pages/PageObject.h"

#include <QImage>

/// A pattern in the colours of the active brand. Every setting makes it anew; what is shown stays until that is there.
class PatternAdaptation : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The brand, the set and the number of its colours. Empty until they are known.
    Q_PROPERTY(QString target MEMBER m_target NOTIFY changed)
    /// Its colours, each {code, color}.
    Q_PROPERTY(QVariantList targetColors READ targetColors NOTIFY changed)
    /// There is nothing that the pattern could be adapted to.
    Q_PROPERTY(bool isImpossible MEMBER m_isImpossible NOTIFY changed)
    /// The pattern is not made with these beads yet.
    Q_PROPERTY(bool hasOtherBeads READ hasOtherBeads NOTIFY changed)
    Q_PROPERTY(AdaptationOptions options READ options NOTIFY changed)

    Q_PROPERTY(QSize size READ size NOTIFY changed)
    /// With a pixel for each cell.
    Q_PROPERTY(QImage before MEMBER m_before NOTIFY changed)
    Q_PROPERTY(QImage after MEMBER m_after NOTIFY changed)

    /// The key of the text that tells how many beads of the picture change, and how much. Empty if none does.
    Q_PROPERTY(QString changeTextKey MEMBER m_changeTextKey NOTIFY changed)

    Q_PROPERTY(bool hasResult READ hasResult NOTIFY changed)
    /// Whether the user waits for the result to go on with it.
    Q_PROPERTY(bool isWanted MEMBER m_isWanted NOTIFY changed)
    Q_PROPERTY(int usedColorCount READ usedColorCount NOTIFY changed)
    Q_PROPERTY(int mergedColorCount READ mergedColorCount NOTIFY changed)
    Q_PROPERTY(int changedPixelCount READ changedPixelCount NOTIFY changed)
    /// What becomes of the most used colours, each {sourceCode, sourceColor, targetCode, targetColor, manual}.
    Q_PROPERTY(QVariantList rows READ rows NOTIFY changed)
    /// How many colours have no row.
    Q_PROPERTY(int hiddenRowCount READ hiddenRowCount NOTIFY changed)

public:
    using PageObject::PageObject;

    /// Takes a PatternDocument.
    Q_INVOKABLE void open(const QVariant &document);
    /// Takes the settings that are given: change({rareThreshold: 5}).
    Q_INVOKABLE void change(const QJsonObject &options);
    /// Lets the user's own choice stand for a colour of the pattern, whatever the settings.
    Q_INVOKABLE void choose(const QString &sourceCode, const QString &targetCode);
    /// `finished` hands over the pattern, as soon as it is what the settings say.
    Q_INVOKABLE void finish();

    const AdaptationOptions &options() const { return m_options; }
    QSize size() const { return {m_document.width, m_document.height}; }
    bool hasResult() const { return m_result.has_value(); }

signals:
    void changed();
    void finished(const PatternDocument &document);

private:
    static constexpr int mostRows = 60;

    bool hasOtherBeads() const { return m_document.beadBrandKey != m_brandKey; }
    QVariantList targetColors() const { return FieldForm<QList<PixelColor>>::show(m_targetColors).toList(); }
    int usedColorCount() const { return m_result ? m_result->usedColorCount : 0; }
    int mergedColorCount() const { return m_result ? m_result->mergedColorCount : 0; }
    int changedPixelCount() const { return m_result ? m_result->changedPixelCount : 0; }
    QVariantList rows() const;
    int hiddenRowCount() const { return m_result ? std::max(0, int(m_result->rows.size()) - mostRows) : 0; }

    [[nodiscard]] QCoro::Task<> start();
    void takeOptions(const AdaptationOptions &options);
    /// Until the result is what the settings say.
    [[nodiscard]] QCoro::Task<> adapt();
    void handOver();

    PatternDocument m_document;
    QImage m_before;
    QString m_brandKey;
    QString m_target;
    QList<PixelColor> m_targetColors;
    bool m_isImpossible = false;

    AdaptationOptions m_options;
    std::optional<AdaptationResult> m_result;
    QImage m_after;
    QString m_changeTextKey;
    bool m_isOutdated = false;
    bool m_isAdapting = false;
    bool m_isWanted = false;
};

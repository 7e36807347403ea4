import QtQuick
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Editor
import Tessellane.Gallery

// Keeps the user company while the AI draws, under the stars in both themes.
ScrollingColumn {
    id: view

    required property TextPattern maker
    readonly property AiRun run: maker.run
    property int seconds: 0

    signal stopped()

    function countSeconds() { seconds = Math.max(0, (Date.now() - run.startedAt) / 1000) }

    focus: true
    margin: Metrics.margin(width)
    topPadding: 24
    bottomPadding: 24

    Timer {
        interval: 1000
        repeat: true
        running: true
        triggeredOnStart: true
        onTriggered: view.countSeconds()
    }
    Surface {
        width: parent.width
        height: content.height
        radius: 16
        gradientColors: [AiColors.panelBackground, AiColors.cardBackground]
        shadows: CardShadow {}

        StarField { anchors.fill: parent }
        Column {
            id: content
            x: 24
            width: parent.width - 48
            topPadding: 28
            bottomPadding: 20
            spacing: 14

            component Line: Label {
                width: content.width
                color: AiColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }

            LoomCat { anchors.horizontalCenter: parent.horizontalCenter; color: AiColors.textPrimary }
            Line {
                text: Texts.translate("textToPixelGenerating")
                size: 20
                font.weight: 800
                color: AiColors.textPrimary
            }
            Line {
                text: `${view.maker.scheme.title || view.maker.words.trim()} · ${view.maker.size.width} × ${view.maker.size.height}`
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            ChangingText {
                width: parent.width
                weight: 700
                color: AiColors.accentText
                text: Texts.translate([AiRun.Submitting, AiRun.Pending].includes(view.run.phase) ? "textToPixelWaitingQueue"
                                      : view.seconds < 8 ? "textToPixelWaitingFirst"
                                      : view.seconds < 16 ? "textToPixelWaitingSecond" : "textToPixelWaitingThird")
            }
            GradientProgressBar { width: parent.width }
            Line { text: Texts.translate("aiConvertDurationRunningLabel", {duration: view.seconds}) }
            Line {
                text: Texts.translate("textToPixelMayLeave")
                size: 13
            }
            ActionRow {
                anchors.horizontalCenter: parent.horizontalCenter
                maximumWidth: parent.width

                AiSecondaryButton {
                    focus: true
                    icon.name: "close"
                    text: Texts.translate("voziruroCancelJob")
                    onClicked: view.stopped()
                }
                AiSecondaryButton {
                    text: Texts.translate("textToPixelLeave")
                    onClicked: Router.back()
                }
            }
        }
    }
}

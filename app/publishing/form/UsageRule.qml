import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Something that others may do with an artwork, or not: `UsageRule { name: "allowColoring" }`.
SettingToggleTile {
    readonly property var look: ({
        allowBlueprint: {icon: "grid_on", tone: Theme.shade("#3E7DFF", "#7FB6FF"),
                         label: "publishAllowBlueprint", hint: "publishAllowBlueprintHint"},
        allowColoring: {icon: "palette", tone: Theme.shade("#C2601A", "#F2B95F"),
                        label: "publishAllowColoring", hint: "publishAllowColoringHint"},
        allowDownload: {icon: "download", tone: Theme.shade("#0B8577", "#4ED9C8"),
                        label: "publishAllowDownload", hint: "publishAllowDownloadHint"},
        allowRepost: {icon: "repeat", tone: AppColors.accent,
                      label: "publishAllowRepost", hint: "publishAllowRepostHint"}
    })[name]

    icon.name: look.icon
    tone: look.tone
    text: Texts.translate(look.label)
    detail: Texts.translate(look.hint)
}

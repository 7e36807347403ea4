import QtQuick
import Tessellane.Components
import Tessellane.Console

// Changes the version of a channel, or makes one for another channel.
FormDialog {
    id: dialog

    property var version

    title: Texts.translate(version ? "adminVersionEditTitle" : "adminVersionCreateTitle")
    preferredWidth: 480
    sendLabel: Texts.translate(version ? "profileSave" : "libraryCreate")
    form: VersionForm { version: dialog.version }

    FormLine {
        name: "channel"
        focus: enabled
        enabled: !dialog.version
        label: AppChannels.fieldLabel(name)
        placeholderText: "windows / ios / google_play / web …"
    }
    Repeater {
        model: [["version_name", "version_code"], ["min_version_name", "min_version_code"]]

        Row {
            id: pair

            required property var modelData

            width: parent?.width ?? 0
            spacing: 12

            FormLine {
                width: (parent.width - parent.spacing) / 2
                name: pair.modelData[0]
                focus: Boolean(dialog.version) && name === "version_name"
                label: AppChannels.fieldLabel(name)
                placeholderText: "1.2.0"
            }
            FormNumber {
                width: (parent.width - parent.spacing) / 2
                name: pair.modelData[1]
                label: AppChannels.fieldLabel(name)
                placeholderText: "12"
            }
        }
    }
    FormLine {
        name: "download_url"
        label: AppChannels.fieldLabel(name)
        placeholderText: "https://"
    }
    FormText {
        name: "update_log"
        label: AppChannels.fieldLabel(name)
        fewestLines: 3
    }
    CodeChoice { name: "force_update"; label: AppChannels.fieldLabel(name); codes: AppChannels.updateChoices }
    CodeChoice { name: "status"; label: AppChannels.fieldLabel(name); codes: AppChannels.statusChoices }
    FormFailure {}
}

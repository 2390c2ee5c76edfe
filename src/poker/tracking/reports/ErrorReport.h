// One failure with the files that belong to it, on its way to the report storage.
#pragma once

#include "platform/base/Picture.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/reports/ErrorInfo.h"

namespace poker {

struct FilePart {
    enum Kind { FINISHED, LOG, COMPRESSED_LOG };  // logs are cleaned, and perhaps compressed, on their way out
    std::string fileName, fileContent;
    Kind kind = FINISHED;
};

// Sends its info and nothing else.
class BaseErrorReport : public Object {
public:
    BaseErrorReport();

    const std::vector<FilePart>& filesList() const { return files_; }
    const std::string& reportId() const { return id_; }
    const Ref<IErrorInfo>& errorInfo() const { return info_; }
    virtual void setDefaultInfo(const Ref<IErrorInfo>& info);  // fills in the present moment
    virtual void addFinalInfo() {}                             // files that are made when the report is sent

    // The handler gets the storage's answer, a Value with "result" and "result_text"; or a Value that is the reason and
    // true. In steps, so that the game goes on drawing, or all at once.
    void sendReport(const Handler& callback = {}, bool async = true);

protected:
    explicit BaseErrorReport(std::string id) : id_(std::move(id)) {}
    static std::string makeId(double unixSeconds, const std::optional<std::string>& userId);
    void addFile(FilePart file);  // in place of one with the same name
    void addPage(std::string_view more = {});
    std::string addressOf(std::string_view fileName) const;  // where it can be read
    void attachCompressedLog(std::string log);

private:
    std::string id_;
    Ref<IErrorInfo> info_;
    std::vector<FilePart> files_;
};
using IErrorReport = BaseErrorReport;

// With the log as it is and a picture of the screen at the moment of setDefaultInfo().
class FullErrorReport : public BaseErrorReport {
public:
    void setDefaultInfo(const Ref<IErrorInfo>& info) override;
    void addFinalInfo() override;

private:
    Ref<Picture> screen_;
};

// With the log compressed: what is sent without asking.
struct CompressErrorReport : BaseErrorReport {
    void setDefaultInfo(const Ref<IErrorInfo>& info) override;
    void addFinalInfo() override { addPage(); }
};

// The same for the log of an earlier run, which did not end well.
class CrashCompressErrorReport : public BaseErrorReport {
public:
    CrashCompressErrorReport(std::string log, const std::optional<std::string>& userId);
    void setDefaultInfo(const Ref<IErrorInfo>& info) override;
    void addFinalInfo() override { addPage(); }

private:
    std::string log_;
};

}  // namespace poker
